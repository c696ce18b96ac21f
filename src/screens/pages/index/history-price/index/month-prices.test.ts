// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { getProductMonthPrice } from '@/api/goods/goods-prices'
import { dayMarks, monthsAround, useMonthPrices } from './month-prices'

vi.mock('@/api/goods/goods-prices')

// January 2025 less one month is 2025 * 12 + 0 - 1 = 24299, which divides by 12 into 2024 and a
// rest of 11, hence "2024-12".
test.each([
  [2025, 1, ['2025-01', '2024-12', '2025-02']],
  [2024, 12, ['2024-12', '2024-11', '2025-01']],
])('around %i-%i', (year, month, months) => {
  expect(monthsAround({ year, month })).toEqual(months)
})

test.each([
  [[12.5, 11] as [number, number], ['highest 12.5', 'lowest 11']],
  [[12.5, 12.5] as [number, number], ['12.5']],
  [null, ['-']],
])('a day with %s shows %s', (value, marks) => {
  expect(dayMarks(value).map(({ text, tone }) => tone ? `${tone} ${text}` : text)).toEqual(marks)
})

test('late prices of one customer never pass for those of the next; a month that failed is asked for again', async () => {
  // Requests stay open until the test answers them, so answers can arrive in an order of its
  // choosing.
  const answers: { question: string, answer: (price?: number) => Promise<void> }[] = []
  vi.mocked(getProductMonthPrice).mockImplementation(({ buyersId, month }) => new Promise((resolve, reject) => {
    answers.push({
      question: `${buyersId} ${month}`,
      // Without a price the request fails.
      answer: async (price) => {
        if (price === undefined)
          reject(new Error('no answer'))
        else
          resolve({ code: 0, msg: '', data: [{ key: `${month}-01`, value: [price, price] }] })
        // The timer lets the code that awaits the answer finish before anything is expected of it.
        await new Promise(done => setTimeout(done))
      },
    })
  }))
  const buyersId = ref('')
  const { prices, show } = useMonthPrices('1', () => buyersId.value)
  show({ year: 2024, month: 5 })
  buyersId.value = 'b1'
  // The watcher on the customer runs only after this tick; it asks for the same three months
  // again.
  await nextTick()
  expect(answers.map(({ question }) => question)).toEqual([' 2024-05', ' 2024-04', ' 2024-06', 'b1 2024-05', 'b1 2024-04', 'b1 2024-06'])
  // This answer belongs to the customer before 'b1', so it must leave the map empty.
  await answers[0]!.answer(9)
  expect(prices.value.size).toBe(0)
  await answers[3]!.answer(7)
  expect(prices.value.get('2024-05-01')).toEqual([7, 7])
  // June fails for 'b1' and is forgotten as asked. Showing June then needs June, May and July: May
  // has been answered already, so only June and July are requested.
  await answers[5]!.answer()
  show({ year: 2024, month: 6 })
  expect(answers.slice(6).map(({ question }) => question)).toEqual(['b1 2024-06', 'b1 2024-07'])
})
