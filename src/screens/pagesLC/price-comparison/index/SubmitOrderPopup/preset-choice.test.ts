import { expect, test, vi } from 'vitest'
import { usePresetChoice } from './preset-choice'

test('a list that comes late replaces no choice of the user\'s, and one that fails leaves what was there', async () => {
  interface Answer { code: string, msg: string, data: string[] | null }
  let answer!: (answer: Answer) => void
  const request = vi.fn<(question: string) => Promise<Answer>>(() => new Promise((resolve) => { answer = resolve }))
  const { chosen, choose, preset, forget } = usePresetChoice(request, option => option !== 'expired')

  const first = preset('a')
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(1))
  expect(chosen.value, 'not known yet').toBeUndefined()
  answer({ code: '0', msg: '', data: ['expired', 'first', 'second'] })
  await first
  expect(chosen.value).toBe('first')

  const late = preset('b')
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(2))
  choose('second')
  answer({ code: '0', msg: '', data: ['first'] })
  await late
  expect(chosen.value).toBe('second')

  await preset('c')
  expect([chosen.value, request.mock.calls.length], 'his own stays').toEqual(['second', 2])

  forget()
  request.mockResolvedValueOnce({ code: '0', msg: '', data: ['expired'] })
  await preset('d')
  expect(chosen.value, 'none of them').toBeNull()

  request.mockRejectedValueOnce(new Error('offline'))
  await preset('e')
  expect(chosen.value).toBeNull()
})
