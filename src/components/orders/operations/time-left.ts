/** "01天02时03分04秒"; the days only when there are any. */
export function timeLeft(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  // Only the days can grow without limit, the rest wrap: 93784000 ms gives 1, 2, 3 and 4.
  const units: [number, string][] = [
    [Math.floor(seconds / 86400), '天'],
    [Math.floor(seconds / 3600) % 24, '时'],
    [Math.floor(seconds / 60) % 60, '分'],
    [seconds % 60, '秒'],
  ]
  // A zero is dropped for the days alone: 5000 ms reads 00时00分05秒.
  return units.filter(([count, unit]) => count || unit !== '天').map(([count, unit]) => String(count).padStart(2, '0') + unit).join('')
}
