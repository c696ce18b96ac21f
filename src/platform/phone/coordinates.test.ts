/*
 * Checks the conversions between WGS-84, GCJ-02 and BD-09 against expected degrees, once abroad
 * where nothing may shift, and that the way back ends within a metre of the start.
 */
import { expect, test } from 'vitest'
import { toBd09, toGcj02, toWgs84 } from './coordinates'

/**
 * Degrees to a metre of latitude; for longitude the same bound is tighter on the ground.
 */
const metres = 1 / 111_000

test.each([
  ['Beijing, Tian’anmen', [39.907333, 116.391083], [39.908736, 116.397325]],
  ['abroad', [48.8584, 2.2945], [48.8584, 2.2945]],
])('%s', (_, [latitude, longitude], shifted) => {
  const place = { latitude: latitude!, longitude: longitude! }
  const onMap = toGcj02(place)
  expect(Math.abs(onMap.latitude - shifted[0]!)).toBeLessThan(10 * metres)
  expect(Math.abs(onMap.longitude - shifted[1]!)).toBeLessThan(10 * metres)
  const back = toWgs84(onMap)
  expect(Math.hypot(back.latitude - place.latitude, back.longitude - place.longitude)).toBeLessThan(metres)
})

test('Baidu draws places farther to the north-east', () => {
  const { latitude, longitude } = toBd09({ latitude: 39.915, longitude: 116.404 })
  expect(latitude).toBeCloseTo(39.921338, 5)
  expect(longitude).toBeCloseTo(116.410369, 5)
})
