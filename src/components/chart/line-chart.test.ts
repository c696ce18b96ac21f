/*
 * Checks the chart's day labels, axis range, label colours and tooltip place by calling the pure
 * functions and reading the option object, without drawing anything.
 */
import { expect, test } from 'vitest'
import { chartColours } from './colours'
import { besideFinger, dayLabel, lineChart } from './line-chart'

const points = (...amounts: (number | null)[]) => amounts.map((value, place) => ({ key: `2024010${place + 1}`, value }))

test.each([
  ['20240105', false, '01-05'],
  ['2024-01-05', false, '01-05'],
  ['2024-0105', false, '01-05'],
  ['20240105', true, '20240105'],
])('%s reads, with years %s, %s', (key, showsYears, label) => {
  expect(dayLabel(key, showsYears)).toBe(label)
})

// The end is the highest amount plus one step of its leading digit: 23.5 gives 23.5 + 10. A null
// counts as 0, and no amounts at all still give 0 to 1.
test.each([
  [[23.5, 8], 0, 33.5],
  [[5.2, null], 0, 6.2],
  [[30, -120.5, null], -120.5, 40],
  [[], 0, 1],
])('the axis for %s goes from %s to %s', (amounts, min, max) => {
  for (const isTurned of [false, true]) {
    const { xAxis, yAxis } = lineChart(points(...amounts), { name: '销售额', isTurned })
    expect(isTurned ? xAxis : yAxis).toMatchObject({ min, max })
  }
})

test.each([
  [false, chartColours.success],
  [true, undefined],
])('labels are red after a rise and green after a fall, a missing amount is a gap; with grey levels %s', (greyLevel, level) => {
  const [line] = lineChart(points(10, 12, null, 12, 9), { name: '价格', greyLevel }).series as {
    data: ({ label: { color?: string } } | null)[]
  }[]
  expect(line!.data.map(point => point && point.label.color)).toEqual([undefined, chartColours.danger, null, level, chartColours.success])
})

// In a view of 300 by 400, a finger left of 150 puts the box 8 to its right, otherwise 108 to its
// left: 250 gives 142.
test.each([
  [[10, 10], [18, 18]],
  [[250, 390], [142, 322]],
])('with the finger at %s the box stands at %s', (finger, place) => {
  expect(besideFinger(finger, { viewSize: [300, 400] })).toEqual(place)
})
