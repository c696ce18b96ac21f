/*
 * Drives `latestWins` and `usePagedList` with requests that mostly settle when a test says so, and
 * checks which questions are sent, in which order, and whose answer counts. A test starts loads
 * without awaiting them, then settles the recorded calls one by one, by their index. A call that
 * waits for an earlier one is recorded only once that one has settled, so the order of these steps
 * matters. The rows in view are shared by the whole module, so whoever marks one must unmark it
 * before the next test.
 */
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import { describe, expect, test } from 'vitest'
import { nextTick, reactive } from 'vue'
import { notePath } from '../request/for-whom'
import { letGo, noteChange, registerCall } from '../request/in-flight'
import { markInView } from './in-view'
import { latestWins } from './latest-wins'
import { usePagedList } from './paged-list'

/** A server whose answers arrive when the test lets them. */
function heldBack<Question, Answer>(answerTo: (question: Question) => Answer) {
  const calls: { question: Question, answer: () => Promise<void>, fail: () => Promise<void> }[] = []
  // A timer fires only after the pending promise callbacks have run, so whoever awaits this finds
  // the answer already worked into the list and any waiting question sent.
  const settled = () => new Promise<void>(resolve => setTimeout(resolve))
  const ask = (question: Question) => new Promise<Answer>((resolve, reject) => {
    calls.push({
      question,
      answer: () => { resolve(answerTo(question)); return settled() },
      fail: () => { reject(new Error('no answer')); return settled() },
    })
  })
  return { calls, ask }
}

describe('latestWins', () => {
  test('joins equal questions, sends only the newest of the others and drops older answers', async () => {
    const server = heldBack((text: string) => ({ text }))
    const load = latestWins(server.ask)
    // The second "a" joins the first. "b" and "c" each end the running call, but this server
    // ignores the abort, so both wait until "a" is answered. By then "c" is the newest, so "b"
    // gives up without being sent.
    const answers = Promise.all(['a', 'a', 'b', 'c'].map(load))
    expect(server.calls.map(call => call.question)).toEqual(['a'])
    await server.calls[0]!.answer()
    expect(server.calls.map(call => call.question)).toEqual(['a', 'c'])
    await server.calls[1]!.answer()
    expect(await answers).toEqual([undefined, undefined, undefined, { text: 'c' }])
  })

  test('an answer from before a change is not for who asks after it', async () => {
    const server = heldBack((text: string) => ({ text }))
    const load = latestWins(server.ask)
    const before = load('a')
    noteChange()
    const after = load('a')
    // The second question waits for the first call to settle; `calls[1]` does not exist before
    // this line.
    await server.calls[0]!.answer()
    await server.calls[1]!.answer()
    expect([await before, await after]).toEqual([undefined, { text: 'a' }])
  })

  test('a question that hangs keeps no newer one waiting', async () => {
    const load = latestWins((text: string) => new Promise<{ text: string }>((resolve, reject) => {
      if (text === 'b')
        resolve({ text })
      // This signal is the only way out for "a". Its rejection lets "b" start, and the first
      // caller gets undefined instead of an error, because his question is no longer the newest.
      notePath('/goods')?.addEventListener('abort', reject)
    }))
    expect(await Promise.all(['a', 'b'].map(load))).toEqual([undefined, { text: 'b' }])
  })

  test('who comes back to his first question at once has it asked anew', async () => {
    const server = heldBack((text: string) => ({ text }))
    // The rejection comes a task after the abort, so the ended call still counts as running when
    // the second "a" arrives. Its key fits, but its signal is aborted, so it must not be joined.
    const load = latestWins((text: string) => Promise.race([server.ask(text), new Promise<never>((_, reject) =>
      notePath('/goods')?.addEventListener('abort', () => setTimeout(reject)))]))
    const answers = ['a', 'b', 'a'].map(load)
    // The first "a" is rejected rather than given undefined, since its key is the newest again;
    // `Promise.all` would throw here.
    await Promise.allSettled(answers.slice(0, 2))
    await server.calls[1]!.answer()
    expect(await answers[2]).toEqual({ text: 'a' })
  })

  test.each([
    ['what the page shows is asked anew for all who wait for it', async () => {}, false, { asked: 2 }],
    ['nothing is asked anew for a page that he has left', async () => {}, true, 'given up'],
    ['a question of the step itself ends for all, and can be asked again', undefined, false, 'given up'],
  ])('when a user gives up a step that hangs, %s', async (_, again, isLeft, outcome) => {
    const page = { id: 1, isClosed: () => isLeft }
    let asked = 0
    const load = latestWins(() => new Promise<{ asked: number }>((resolve, reject) => {
      const { signal, leave } = registerCall('/goods', page.id, true)
      signal.addEventListener('abort', () => reject(signal.reason))
      // The first run hangs until it is given up; a second one answers at once. An answer of 2
      // therefore shows that the question was asked anew.
      if (++asked > 1) {
        resolve({ asked })
        leave()
      }
    }), again)
    const answers = ['a', 'a'].map(question => load(question).catch(() => 'given up'))
    letGo(page)
    expect(await Promise.all(answers)).toEqual([outcome, outcome])
    // The ended call must have been cleared away, or this would join it. The number differs by
    // row, 3 after the first and 2 after the others, so only the property is checked.
    expect(await load('a')).toHaveProperty('asked')
  })
})

test('what another part of the page is asking is waited for', async () => {
  const other = registerCall('/orders', 1)
  const load = latestWins(async () => {
    registerCall('/orders', 1).leave()
    return { orders: 3 }
  })
  const answer = load(undefined)
  // The other call leaves only after the question has been put, so `load` has to outlast it; an
  // error in the meantime would fail the test.
  setTimeout(other.leave, 10)
  expect(await answer).toEqual({ orders: 3 })
})

describe('usePagedList', () => {
  interface Condition { text: string }
  // Each row equals its index, so a row's number tells its page: with ten to a page, 15 is on page
  // 2, and page 3 has only five rows.
  const all = Array.from({ length: 25 }, (_, row) => row)

  function setUp() {
    const server = heldBack(({ pageNum, pageSize }: PageQuery<Condition>): ResponseBody<PageResult<number>> => ({
      code: 0,
      msg: '',
      data: { records: all.slice((pageNum - 1) * pageSize, pageNum * pageSize), total: all.length, pages: 3, pageNum },
    }))
    const condition = reactive({ text: '' })
    return { server, condition, list: usePagedList(server.ask, condition) }
  }

  test('a failed page is asked for again and no row is skipped; the end is known', async () => {
    const { server: { calls }, list } = setUp()
    void list.refresh()
    await calls[0]!.answer()
    void list.more()
    // Sends nothing, because page 2 is still loading. After the failure the last page is still 1,
    // so the next `more` asks for page 2 again.
    void list.more()
    await calls[1]!.fail()
    expect(list).toMatchObject({ failed: true, loading: false, ended: false })
    void list.more()
    await calls[2]!.answer()
    void list.more()
    await calls[3]!.answer()
    void list.more()
    expect(calls.map(call => call.question.pageNum)).toEqual([1, 2, 2, 3])
    expect(list.rows).toEqual(all)
    expect(list.ended).toBe(true)
  })

  test('a new condition during a load starts the list anew, and holds for the pages after', async () => {
    const { server: { calls }, condition, list } = setUp()
    void list.refresh()
    await calls[0]!.answer()
    void list.more()
    condition.text = '阿司匹林'
    // The watcher of the condition runs with Vue's next flush; only then are the rows emptied and
    // page 1 asked for. That request waits for the old page 2, whose answer is dropped.
    await nextTick()
    expect(list.rows).toEqual([])
    await calls[1]!.answer()
    expect(list.rows).toEqual([])
    await calls[2]!.answer()
    expect(list.rows).toHaveLength(10)
    void list.more()
    expect(calls.map(({ question }) => [question.pageNum, question.condition?.text])).toEqual([[1, ''], [2, ''], [1, '阿司匹林'], [2, '阿司匹林']])
  })

  test('a refresh in place asks for the pages in view, and for the others when the user comes to them', async () => {
    const { server: { calls }, list } = setUp()
    for (const page of [0, 1, 2]) {
      void list.more()
      await calls[page]!.answer()
    }
    const asked = () => calls.map(call => call.question.pageNum).slice(3)
    const seen = () => 15
    markInView(seen, true)
    // All three pages become outdated, but only page 2 is asked for, as row 15 is in view. The
    // failure keeps it outdated and stops the automatic loading until `more` is called.
    void list.refreshInPlace()
    await calls[3]!.fail()
    expect(list).toMatchObject({ failed: true, rows: all })
    void list.more()
    await calls[4]!.answer()
    // Page 3 was outdated as well, so it is cut off and the list is no longer ended. Page 1 stays,
    // still outdated, until one of its rows comes into view.
    expect(list).toMatchObject({ failed: false, ended: false, rows: all.slice(0, 20) })
    void list.more()
    await calls[5]!.answer()

    markInView(seen, false)
    const above = () => 5
    markInView(above, true)
    // Row 5 is on page 1, so the list's own watcher asks for it without `more`. Pages 2 and 3 are
    // fresh by now and stay behind the new page 1.
    await nextTick()
    await calls[6]!.answer()
    expect(asked()).toEqual([2, 2, 3, 1])
    expect(list).toMatchObject({ loading: false, ended: true, rows: all })
    markInView(above, false)
  })

  test('after a refresh in place only rows that have come since are worth a question, or all if it has failed', async () => {
    const { server: { calls }, list } = setUp()
    for (const page of [0, 1]) {
      void list.more()
      await calls[page]!.answer()
    }
    const seen = () => 15
    markInView(seen, true)
    void list.refreshInPlace()
    await calls[2]!.fail()
    expect(list.upToDate()).toEqual(all.slice(0, 20))
    void list.refreshInPlace()
    await calls[3]!.answer()
    // Page 2 has come anew, page 1 is still outdated: only rows 10 to 19 are left. After the
    // failure above, all 20 counted.
    expect(list.upToDate()).toEqual(all.slice(10, 20))
    markInView(seen, false)
  })

  test('a refresh that has failed is tried again from page 1, also after the end', async () => {
    const { server: { calls }, list } = setUp()
    for (const page of [0, 1, 2]) {
      void list.more()
      await calls[page]!.answer()
    }
    expect(list.ended).toBe(true)
    void list.refresh()
    await calls[3]!.fail()
    // `refresh` had set the last page back to 0 before it failed, so `more` begins with page 1
    // again. Its answer replaces all 25 old rows.
    void list.more()
    await calls[4]!.answer()
    expect(calls.map(call => call.question.pageNum)).toEqual([1, 2, 3, 1, 1])
    expect(list.rows).toHaveLength(10)
  })
})
