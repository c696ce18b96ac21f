// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { ignoreBlindTap, ignoreSecondTap, stopSecondTap } from './second-tap'

/**
 * The tap module keeps its last tap and its deadlines between tests. Each test therefore moves
 * this base on by 10 seconds, well past the longest of those deadlines, 600 ms.
 */
let started = 0

/** Whether a tap so long after the first reaches what lies there. */
function arrives(after: number, { x = 100, detail = 1, pointerType = 'touch' } = {}) {
  const event = new MouseEvent('click', { cancelable: true, clientX: x, detail })
  // The constructor of a MouseEvent accepts neither value, so both are defined on the event
  // itself.
  Object.defineProperties(event, { timeStamp: { value: started + after }, pointerType: { value: pointerType } })
  // The deadlines are set from this clock and compared with the event's time stamp, so both must
  // tell the same time.
  vi.spyOn(performance, 'now').mockReturnValue(started + after)
  stopSecondTap(event)
  return !event.defaultPrevented
}

test.each([
  ['a second tap, though the phone calls it the first', 150, {}, false],
  ['what a label passes on to its field', 0, {}, true],
  ['a tap elsewhere', 150, { x: 200 }, true],
  ['a later tap', 400, {}, true],
  ['a double click', 400, { detail: 2, pointerType: 'mouse' }, false],
  ['a mouse that clicks anew', 150, { pointerType: 'mouse' }, true],
  ['a key', 150, { detail: 0 }, true],
])('after something has come, %s', (_, after, tap, reaches) => {
  started += 10_000
  expect(arrives(0)).toBe(true)
  // Taps now count as suspect until 500 ms. One at 150 is stopped, being near and within 350 ms;
  // one at 400 passes, unless its `detail` of 2 already marks it as a double click.
  ignoreSecondTap()
  expect(arrives(after, tap)).toBe(reaches)
})

test('where nothing has come, every tap counts', () => {
  started += 10_000
  expect([arrives(0), arrives(100), arrives(200)]).toEqual([true, true, true])
})

test('a tap that is passed on to what lies beneath a mask is followed by its second half all the same', () => {
  started += 10_000
  arrives(0)
  // With `detail` 0 this click is not remembered. The tap at 150 is still compared with the first
  // one at x 100, not with x 0, which would be too far away to match.
  arrives(1, { x: 0, detail: 0 })
  ignoreSecondTap()
  expect(arrives(150)).toBe(false)
})

test.each([
  ['another tap at the same place', 700, {}, false],
  ['a tap elsewhere', 700, { x: 200 }, true],
  ['a tap of who may have seen it', 950, {}, true],
])('after what was sent has been accepted, %s', (_, after, tap, reaches) => {
  started += 10_000
  arrives(0)
  vi.spyOn(performance, 'now').mockReturnValue(started + 300)
  // Called at 300, this guards the place of the first tap until 900: a tap there at 700 is
  // stopped, one at 950 passes.
  ignoreBlindTap()
  expect(arrives(after, tap)).toBe(reaches)
})

test('after what was sent has been accepted, quick taps elsewhere all count', () => {
  started += 10_000
  arrives(0)
  vi.spyOn(performance, 'now').mockReturnValue(started + 300)
  ignoreBlindTap()
  expect([arrives(400, { x: 200 }), arrives(550, { x: 200 }), arrives(700, { x: 200, detail: 2 })]).toEqual([true, true, true])
})
