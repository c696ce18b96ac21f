// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, nextTick, reactive } from 'vue'
import { usePagedList } from '@/core/lists/paged-list'
import { useRecord } from '@/core/lists/record'
import PagedList from './PagedList.vue'
import PagedTable from './PagedTable.vue'
import RecordView from './RecordView.vue'

/**
 * A timer fires after the promise callbacks that are already waiting, so an answer given at once
 * has been taken in by then.
 */
const settled = () => new Promise(done => setTimeout(done))

/** Everything comes into sight, such as in a panel that slides in. A busy phone tells at once how it was before and after. */
beforeEach(() => void vi.stubGlobal('IntersectionObserver', class {
  constructor(private seen: (entries: object[]) => void) {}
  observe(target: Element) {
    // Both entries arrive in one call, the current state last. Code that looked at the first entry
    // alone would take the target to be out of sight.
    this.seen([false, true].map(isIntersecting => ({ target, isIntersecting, boundingClientRect: {} })))
  }

  unobserve() {}
  disconnect() {}
}))
afterEach(() => void vi.unstubAllGlobals())

test('a record that does not come can be asked for again', async () => {
  // Functions, so that the rejected promise comes into being only when it is asked for. The first
  // load takes the failure, the tap on the button the name.
  const answers = [() => Promise.reject(new Error('no answer')), () => Promise.resolve({ data: { name: '沈知夏' } })]
  const user = useRecord(() => answers.shift()!())
  const host = document.createElement('div')
  createApp(() => h(RecordView<{ name: string }>, { record: user }, { default: ({ data }: { data: { name: string } }) => data.name }))
    .mount(host)
  expect(host.textContent).toContain('加载中')
  await settled()
  expect(host.textContent).toContain('加载失败')
  host.querySelector('button')!.click()
  await settled()
  expect(host.textContent).toBe('沈知夏')
})

test.each([
  ['is not called so', '暂无数据', undefined, '加载中...'],
  ['keeps its own view', '去选购商品', { empty: () => '去选购商品' }, '去选购商品'],
])('what was empty %s while it is asked for again', async (_, before, slots, meanwhile) => {
  // The second promise never settles, which holds the record in its reloading state for the last
  // check.
  const answers = [Promise.resolve({ data: [] }), new Promise<never>(() => {})]
  const goods = useRecord(() => answers.shift()!)
  const host = document.createElement('div')
  createApp(() => h(RecordView, { record: goods }, slots)).mount(host)
  await settled()
  expect(host.textContent).toBe(before)
  // Not awaited, as it would never end; one tick is enough for the view to follow the changed
  // state.
  void goods.refresh()
  await nextTick()
  expect(host.textContent).toBe(meanwhile)
})

test('a row keeps what was typed into it when another goes, and one that comes twice is shown once', async () => {
  interface Line { id: string }
  const list = reactive({
    rows: ['a', 'b', 'c', 'b'].map((id): Line => ({ id })),
    total: 4,
    loading: false,
    failed: false,
    ended: true,
    refresh: async () => {},
    more: async () => {},
  })
  const Row = defineComponent(() => () => h('input'))
  const host = document.createElement('div')
  createApp(() => h(PagedList<Line>, { list, itemKey: 'id' }, { default: () => h(Row) })).mount(host)
  await vi.waitFor(() => expect(host.querySelectorAll('input')).toHaveLength(3))
  const typed = () => [...host.querySelectorAll('input')].map(({ value }) => value)
  // The values are set on the elements themselves and Vue knows nothing of them, so they last only
  // as long as their elements are kept.
  host.querySelectorAll('input').forEach((field, place) => { field.value = 'abc'[place]! })
  expect(typed()).toEqual(['a', 'b', 'c'])
  // Were rows matched by their place, the last field would go and "a" and "b" would be left. With
  // `itemKey` the field of "a" goes. The second "b" is still in the rows and still not shown.
  list.rows = list.rows.filter(({ id }) => id !== 'a')
  await nextTick()
  expect(typed()).toEqual(['b', 'c'])
})

test('a table whose next page does not come waits until it is asked for again', async () => {
  // One answer for each expected request: the first page, the failure of the second, and the
  // second once more.
  const answers = [() => Promise.resolve(['a']), () => Promise.reject(new Error('no answer')), () => Promise.resolve(['b'])]
  const asked = vi.fn(async () => {
    const names = await answers.shift()!()
    // With one record to a page, a total of 2 makes the list want another page after the first.
    return { code: '0', msg: '', data: { records: names.map(name => ({ name })), total: 2, pages: 2, pageNum: 1 } }
  })
  const list = usePagedList<{ name: string }>(asked, {}, { pageSize: 1 })
  const host = document.createElement('div')
  createApp(() => h(PagedTable<{ name: string }>, { list, config: [{ label: '名称', props: 'name' }] })).mount(host)
  await vi.waitFor(() => expect(host.textContent).toContain('加载失败'))
  await settled()
  // The failed page must not be asked for a third time by itself, even though the stub reports
  // everything as in sight; otherwise a lasting failure would cause endless requests.
  expect(asked).toHaveBeenCalledTimes(2)
  host.querySelector('button')!.click()
  await settled()
  // The heading of the column, then both rows: the first page has outlived the failure of the
  // second, and nothing is left of the message.
  expect(host.textContent).toBe('名称ab')
})
