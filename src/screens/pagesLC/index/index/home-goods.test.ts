/*
 * Follows the requests that the home list sends when its first tab turns out empty, and when the
 * other tab is chosen afterwards. The page request is mocked, and its recorded conditions are what
 * the test compares.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { productPageList } from '@/api/zone/zone-goods'
import { useHomeGoods } from './home-goods'

// Vitest hoists this above the imports, so `useHomeGoods` gets the mock too.
vi.mock('@/api/zone/zone-goods', () => ({ productPageList: vi.fn() }))

const conditions = () => vi.mocked(productPageList).mock.calls.map(([{ condition }]) => condition)

beforeEach(() => {
  vi.mocked(productPageList).mockReset().mockImplementation(async ({ pageNum, condition }) => {
    // Only the request with `isTop` set comes back empty, which is what makes the list fall back
    // to the best sellers.
    const records = condition?.isTop ? [] : [{ productCode: 'SP1', drugName: '黄芪', spec: '', unit: '', manufacturer: '', stockOrgNum: 1 }]
    return { code: '0', msg: '', data: { records, total: records.length, pages: 1, pageNum } }
  })
})

test('where nothing is put in front the best sellers come, and the new goods are asked for without them', async () => {
  const { goods, tab, choose } = useHomeGoods()
  await goods.more()
  await vi.waitFor(() => expect(goods.rows).toHaveLength(1))
  expect(tab.value).toBe(0)
  expect(conditions()).toEqual([{ isTop: 'Y', newOnSaleSort: '' }, { isTop: '', newOnSaleSort: '', salesSort: 'Y' }])

  choose(1)
  await vi.waitFor(() => expect(conditions()).toHaveLength(3))
  // No `salesSort` may be left over from the fallback.
  expect(conditions().at(-1)).toEqual({ isTop: '', newOnSaleSort: 'Y' })
})
