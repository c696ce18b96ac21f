/** A place on the earth in degrees. */
export interface Place {
  latitude: number
  longitude: number
}

const radius = 6378245
const eccentricity = 0.00669342162296594323

const wave = (value: number, sizes: [factor: number, amount: number][]) =>
  sizes.reduce((total, [factor, amount]) => total + amount * Math.sin(value * factor * Math.PI), 0) * 2 / 3

/** How far Chinese maps put a place from where satellites see it; nothing abroad. */
function shiftOf({ latitude, longitude }: Place): Place {
  if (longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271)
    return { latitude: 0, longitude: 0 }
  const x = longitude - 105
  const y = latitude - 35
  const common = wave(x, [[6, 20], [2, 20]])
  const north = -100
    + 2 * x
    + 3 * y
    + 0.2 * y * y
    + 0.1 * x * y
    + 0.2 * Math.sqrt(Math.abs(x))
    + common
    + wave(y, [[1, 20], [1 / 3, 40], [1 / 12, 160], [1 / 30, 320]])
  const east = 300
    + x
    + 2 * y
    + 0.1 * x * x
    + 0.1 * x * y
    + 0.1 * Math.sqrt(Math.abs(x))
    + common
    + wave(x, [[1, 20], [1 / 3, 40], [1 / 12, 150], [1 / 30, 300]])
  const angle = latitude * Math.PI / 180
  const bend = 1 - eccentricity * Math.sin(angle) ** 2
  return {
    latitude: north * 180 * bend ** 1.5 / (radius * (1 - eccentricity) * Math.PI),
    longitude: east * 180 * Math.sqrt(bend) / (radius * Math.cos(angle) * Math.PI),
  }
}

/** From the satellites' degrees (WGS-84) to those of Chinese maps and of the server (GCJ-02). */
export function toGcj02(place: Place): Place {
  const shift = shiftOf(place)
  return { latitude: place.latitude + shift.latitude, longitude: place.longitude + shift.longitude }
}

/** The way back; exact to less than a metre. */
export function toWgs84(place: Place): Place {
  const near = shiftOf(place)
  const shift = shiftOf({ latitude: place.latitude - near.latitude, longitude: place.longitude - near.longitude })
  return { latitude: place.latitude - shift.latitude, longitude: place.longitude - shift.longitude }
}

/** From GCJ-02 to what Baidu's maps draw in (BD-09). */
export function toBd09({ latitude, longitude }: Place): Place {
  const factor = Math.PI * 3000 / 180
  const distance = Math.hypot(longitude, latitude) + 0.00002 * Math.sin(latitude * factor)
  const angle = Math.atan2(latitude, longitude) + 0.000003 * Math.cos(longitude * factor)
  return { latitude: distance * Math.sin(angle) + 0.006, longitude: distance * Math.cos(angle) + 0.0065 }
}
