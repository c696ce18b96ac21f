/** What a date is chosen down to, and how many wheels that takes. */
const wheels = { month: 2, day: 3, minute: 5 }
export type DateUnit = keyof typeof wheels

const names = ['年', '月', '日', '时', '分']
const lowest = [0, 1, 1, 0, 0]

/** Year, month, day, hour and minute of a text such as "2024-05-07 09:30"; what it lacks comes from `rest`. */
export function readDate(text: string, rest = lowest): number[] {
  const parts = text.match(/\d+/g)?.map(Number) ?? []
  return rest.map((part, place) => parts[place] ?? part)
}

export function writeDate(parts: number[], unit: DateUnit): string {
  const [year, month, day, hour, minute] = parts.map((part, place) => String(part).padStart(place ? 2 : 4, '0'))
  return { month: `${year}-${month}`, day: `${year}-${month}-${day}`, minute: `${year}-${month}-${day} ${hour}:${minute}` }[unit]
}

/** The values a wheel offers depend on where those before it stand. */
function limits(place: number, date: number[], min: number[], max: number[]): [number, number] {
  const stands = (edge: number[]) => edge.slice(0, place).every((part, before) => part === date[before])
  const highest = [9999, 12, new Date(date[0]!, date[1]!, 0).getDate(), 23, 59]
  return [stands(min) ? min[place]! : lowest[place]!, stands(max) ? max[place]! : highest[place]!]
}

/** The date itself if it is offered, else the nearest part by part: the 31st becomes the last day of a shorter month. */
export function fitDate(date: number[], min: number[], max: number[]): number[] {
  const fitted = [...date]
  for (const place of fitted.keys()) {
    const [low, high] = limits(place, fitted, min, max)
    fitted[place] = Math.min(Math.max(fitted[place]!, low), high)
  }
  return fitted
}

export function dateWheels(unit: DateUnit, date: number[], min: number[], max: number[]) {
  return names.slice(0, wheels[unit]).map((name, place) => {
    const [low, high] = limits(place, date, min, max)
    return Array.from({ length: high - low + 1 }, (_, step) => low + step)
      .map(value => ({ value, text: String(value).padStart(2, '0') + name }))
  })
}
