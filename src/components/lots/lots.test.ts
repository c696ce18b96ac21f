/*
 * Checks the order of suppliers and batches with figures of mixed form, and the loading of lots
 * over several pages against a mocked request.
 */
import type { BatchFactory, BatchPrice } from '@/records/goods/goods-lots'
import { expect, test, vi } from 'vitest'
import { pageBatchInfo } from '@/api/goods/goods'
import { getAllLots } from './all-lots'
import { sortedBatchFactoryList, sortedBatchPriceList } from './lots'

vi.mock('@/api/goods/goods', () => ({ pageBatchInfo: vi.fn() }))

const batch = (stockDays: unknown, salesStock: unknown = 1) => ({ stockDays, salesStock }) as BatchPrice
const supplier = (factoryNm: string, ...days: unknown[]) => ({ factoryNm, batchPriceList: days.map(entry => batch(entry)) }) as BatchFactory

// "120" leads by its longest batch, not its first. No batches and unreadable text both count as 0
// and keep their given order. Among batches, equal days are decided by the larger stock, 9 before
// 5.
test('what has lain longest comes first, whatever form its figures have', () => {
  const batchFactoryList = [supplier('none'), supplier('100', 100), supplier('text', 'abc'), supplier('120', 30, '120')]
  expect(sortedBatchFactoryList({ batchFactoryList }).map(({ factoryNm }) => factoryNm)).toEqual(['120', '100', 'none', 'text'])
  expect(sortedBatchPriceList({ batchPriceList: [batch(60, 5), batch(7, 99), batch(60, '9')] }).map(({ salesStock }) => salesStock))
    .toEqual(['9', 5, 99])
})

test('lots beyond the first page are loaded too', async () => {
  // With 50 to a page this takes three requests, of 50, 50 and 20 lots.
  const all = Array.from({ length: 120 }, (_, lot) => lot)
  vi.mocked(pageBatchInfo).mockImplementation(async ({ pageNum, pageSize }) =>
    ({ data: { records: all.slice((pageNum - 1) * pageSize, pageNum * pageSize), total: all.length } }) as never)
  expect((await getAllLots({ productId: 'p1', productCode: '' })).data).toEqual(all)
})
