/*
 * Checks which side's handling is shown for an out-of-stock line, and which period the untouched
 * search form covers.
 */
import { expect, test, vi } from 'vitest'
import { latestHandling } from './latest-handling'
import { searchCondition, usualForm } from './search-form'

const sale = (day: string) => ({ saleHandleTime: `2024-05-${day} 09:00:00`, saleHandleUser: '李明', handleOpinion: '可以等' })
/**
 * The empty opinion makes the cases won by purchasing expect '-'.
 */
const purchase = (day: string) => ({ purchaseHandleTime: `2024-05-${day} 09:00:00`, purchaseUser: '卢亦安', purchaseHandleOpinion: '' })

test.each([
  ['the later side speaks', { ...sale('06'), ...purchase('08') }, '05-08:采购(卢亦安)处理:', '-'],
  ['sales, when it was later', { ...sale('09'), ...purchase('08') }, '05-09:销售(李明)处理:', '可以等'],
  ['purchasing at equal times', { ...sale('08'), ...purchase('08') }, '05-08:采购(卢亦安)处理:', '-'],
  ['purchasing alone', purchase('07'), '05-07:采购(卢亦安)处理:', '-'],
  ['sales alone', sale('07'), '05-07:销售(李明)处理:', '可以等'],
])('%s', (_, line, head, opinion) => {
  expect(latestHandling(line)).toEqual({ head, opinion })
})

test('thirty days back, to the end of today', () => {
  // Months count from zero, so this is 31 March, 17:00. Thirty-one days including today begin on 1
  // March, and the end is the day's last second, not the current time.
  vi.useFakeTimers({ now: new Date(2024, 2, 31, 17) })
  expect(searchCondition(usualForm())).toMatchObject({
    startDate: '2024-03-01 00:00:00',
    endDate: '2024-03-31 23:59:59',
    salesmanCode: '',
  })
})
