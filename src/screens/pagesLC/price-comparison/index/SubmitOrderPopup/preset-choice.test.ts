/*
 * Takes one usePresetChoice through its states: undefined before a list has come, a preset option,
 * the user's own choice, and null when the list has nothing suitable. forget leads back to
 * undefined between the steps.
 */
import { expect, test, vi } from 'vitest'
import { usePresetChoice } from './preset-choice'

test('a list makes a choice only where none stands there, however late it comes', async () => {
  interface Answer { code: string, msg: string, data: string[] | null }
  let answer!: (answer: Answer) => void
  // Each request stays open until the test calls answer, so that a choice can be made while the
  // list is still on its way.
  const request = vi.fn<(question: string) => Promise<Answer>>(() => new Promise((resolve) => { answer = resolve }))
  const { chosen, choose, preset, forget } = usePresetChoice(request, option => option !== 'expired')

  const first = preset('a')
  // answer is assigned only once the request has run, so it must not be called earlier.
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(1))
  expect(chosen.value, 'not known yet').toBeUndefined()
  answer({ code: '0', msg: '', data: ['expired', 'first', 'second'] })
  await first
  expect(chosen.value).toBe('first')

  await preset('b')
  expect([chosen.value, request.mock.calls.length], 'it stays').toEqual(['first', 1])

  forget()
  const late = preset('c')
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(2))
  choose('second')
  answer({ code: '0', msg: '', data: ['first'] })
  await late
  expect(chosen.value).toBe('second')

  forget()
  request.mockResolvedValueOnce({ code: '0', msg: '', data: ['expired'] })
  await preset('d')
  expect(chosen.value, 'none of them').toBeNull()

  // Null does not keep preset from asking again, and a failed request leaves it as it was.
  request.mockRejectedValueOnce(new Error('offline'))
  await preset('e')
  expect(chosen.value).toBeNull()
})
