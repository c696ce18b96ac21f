/*
 * Checks the texts, axis, colours and box position of the price chart through its exported
 * functions, without drawing anything.
 */
import { expect, test } from 'vitest'
import { axisEnd, besideFinger, dayLabel, priceChart } from './price-chart'

/**
 * The place becomes the last digit of the day, so keys stay valid dates for up to nine prices.
 */
const points = (...prices: (number | null)[]) => prices.map((value, place) => ({ key: `2024010${place + 1}`, value }))

test.each([
  ['20240105', '30', '01-05'],
  ['20240105', 'ALL', '20240105'],
  ['2024-01-05', 'ALL', '2024-01-05'],
])('%s in the period %s reads %s', (key, period, label) => {
  expect(dayLabel(key, period)).toBe(label)
})

// The end lies 10 above 23.5 but only 1 above 5.2; a null price does not count.
test.each([
  [[23.5, 8], 33.5],
  [[5.2, null], 6.2],
  [[], 1],
])('the axis for %s ends at %s', (prices, end) => {
  expect(axisEnd(points(...prices))).toBe(end)
})

test('labels are red after a rise, green otherwise, and a missing price is a gap', () => {
  // The first 12 is a rise from 10. The second follows a gap and counts as no rise.
  const [line] = priceChart(points(10, 12, null, 12, 9), '30').series as { data: ({ label: { color?: string } } | null)[] }[]
  expect(line!.data.map(point => point && point.label.color)).toEqual([undefined, '#ff0000', null, '#41ca00', '#41ca00'])
})

// The box stands 8 right of and below the finger, but near the far corner it moves to the left and
// above.
test.each([
  [[10, 10], [18, 18]],
  [[250, 390], [142, 322]],
])('with the finger at %s the box stands at %s', (finger, place) => {
  expect(besideFinger(finger, { viewSize: [300, 400] })).toEqual(place)
})
