// @vitest-environment jsdom
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { noteAccepted, noteAppearance, stopBlindTap } from './blind-tap'

document.body.innerHTML = '<button id="submit">提交</button><button id="cancel">取消订单</button>'
  + '<button id="back" aria-label="返回"></button><button id="beneath" aria-label="返回"></button>'

let started = 0
/** What lies where every first tap is. */
let there = 'submit'
// hasMoved asks this what lies at the last tap's place now, so a test changes the layout by
// setting `there`.
document.elementFromPoint = () => document.getElementById(there)
beforeEach(() => {
  // The last tap and the noted moments outlive each test; ten seconds put them beyond every time
  // limit.
  started += 10_000
  there = 'submit'
})

/** Whether a tap so long after the first reaches what lies there. */
function arrives(after: number, { on = 'submit', x = 100, detail = 1, pointerType = 'touch' } = {}) {
  const event = new MouseEvent('click', { cancelable: true, clientX: x, detail })
  // An event that is never dispatched has no target, and its timeStamp is read-only: own
  // properties stand in front of both.
  Object.defineProperties(event, {
    timeStamp: { value: started + after },
    pointerType: { value: pointerType },
    target: { value: document.getElementById(on) },
  })
  stopBlindTap(event)
  return !event.defaultPrevented
}

/**
 * The notes read performance.now, so it is set to the same clock as the taps' timeStamp.
 */
function happens(note: () => void, after: number) {
  vi.spyOn(performance, 'now').mockReturnValue(started + after)
  note()
}

describe('after something has changed', () => {
  test.each([
    ['a second tap, though the phone calls it the first', 150, {}, false],
    ['what a label passes on to its field', 0, {}, true],
    ['a tap elsewhere', 150, { x: 200 }, true],
    ['a later tap on the same', 400, {}, true],
    ['a later tap on what lies there now', 550, { on: 'cancel' }, false],
    ['a tap on it by who may have seen it', 650, { on: 'cancel' }, true],
    ['a double click', 400, { detail: 2, pointerType: 'mouse' }, false],
    ['a mouse that clicks anew', 150, { pointerType: 'mouse' }, true],
    ['a key', 150, { detail: 0 }, true],
  ])('%s', (_, after, tap, reaches) => {
    expect(arrives(0)).toBe(true)
    // For the tap at 0 the note falls at 0 too, not after the first tap. Otherwise it comes at
    // 100, so a tap counts as unseen until 600: 550 is stopped on another button, 650 is not.
    happens(noteAppearance, after && 100)
    expect(arrives(after, tap)).toBe(reaches)
  })

  test('quick taps on what is new all count', () => {
    arrives(0)
    happens(noteAppearance, 100)
    // The tap at 300 lies elsewhere, so it counts and becomes the last one. It came after the
    // change at 100, which therefore no longer holds back those at 420 and 540.
    expect([300, 420, 540].map(after => arrives(after, { on: 'cancel', x: 200 }))).toEqual([true, true, true])
  })
})

test('who goes back further is heard sooner', () => {
  arrives(0, { on: 'back' })
  happens(noteAppearance, 100)
  // Between two back arrows only the 280 ms of the page's motion matter, so 300 passes even as a
  // double click.
  expect([arrives(200, { on: 'beneath' }), arrives(300, { on: 'beneath', detail: 2 })]).toEqual([false, true])
})

test('where nothing has changed, every tap counts', () => {
  expect([arrives(0), arrives(100), arrives(200)]).toEqual([true, true, true])
})

test.each([
  ['what has taken the place of the button that was hit', 'cancel', 450, false],
  ['that, by who may have seen it', 'cancel', 550, true],
  ['the button beside it', 'submit', 450, true],
])('nothing has been said of it, and a tap hits %s', (_, lyingThere, after, reaches) => {
  arrives(0)
  // Without a note, only a changed element at the first tap's place stops another button's tap,
  // and only within 500 ms.
  there = lyingThere
  expect(arrives(after, { on: 'cancel' })).toBe(reaches)
})

test('a tap that is passed on to what lies beneath a mask is followed by its second half all the same', () => {
  arrives(0)
  // A click with detail 0 is not remembered, so the tap at 150 is still measured against the one
  // at 0.
  arrives(1, { x: 0, detail: 0 })
  happens(noteAppearance, 2)
  expect(arrives(150)).toBe(false)
})

test.each([
  ['another tap at the same place', 3400, {}, false],
  ['a tap elsewhere', 3400, { x: 200 }, true],
  ['a tap of who may have seen it', 3550, {}, true],
])('after what was sent has been accepted, however late, %s', (_, after, tap, reaches) => {
  arrives(0)
  // The limit runs from the acceptance, not from the first tap: 3000 + 500 stops 3400 and lets
  // 3550 through.
  happens(noteAccepted, 3000)
  expect(arrives(after, tap)).toBe(reaches)
})
