/*
 * Plays the host by calling the answers by hand and checks which pages are asked for. Each answer
 * is followed by a wait and by `more`, as a list scrolled to its end would do.
 */
import { expect, test } from 'vitest'
import { useHostLoadedPages } from './host-loaded-pages'

const settled = () => new Promise(resolve => setTimeout(resolve))

test('the host is asked for page after page, for a failed one again, and for none after the last', async () => {
  const asked: number[] = []
  const { page, list, restart, answers } = useHostLoadedPages(() => asked.push(page.value))
  // Page 1 comes, page 2 fails and is asked for again, page 3 is the last. The final `success`
  // finds nothing awaited.
  const steps = [answers.success, answers.error, answers.success, answers.finish, answers.success]
  void restart()
  for (const answer of steps) {
    answer()
    await settled()
    void list.more()
  }
  expect(asked).toEqual([1, 2, 2, 3])
  expect(list.ended).toBe(true)

  // Two starts in a row both ask for page 1, and the row that `success` brings must not outlast
  // `empty`.
  void restart()
  void restart()
  answers.success()
  await settled()
  answers.empty()
  await settled()
  expect(asked.slice(4)).toEqual([1, 1])
  expect(list).toMatchObject({ rows: [], ended: true, loading: false })
})
