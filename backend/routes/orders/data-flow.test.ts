/*
 * Checks the sales, purchase and stock flows through the calls the app makes, with one login that
 * may see them and one that may not. The flows share their paging and conditions, so the same
 * expectations run over each of them.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const flows = ['pageSalesDataFlow', 'pagePurchaseDataFlow', 'pageStockDataFlow']

test('each flow is told by supplier and goods, to those who may see it', async () => {
  const ask = await phone().session('sales')
  const { supplierCode } = (await ask('/dataFlow/getDataFlowBasicInfo?type=supplier&condition=GY0002')).data[0]
  for (const flow of flows) {
    const page = async (condition: object) => (await ask(`/dataFlow/${flow}`, { pageSize: 5, condition })).data
    const all = await page({})
    const { goodsId, supplierName } = all.records[0]
    const bySupplier = await page({ supplierId: supplierCode })
    const own = await page({ goodsId })
    // Comparing sets proves both that no other goods slipped in and that at least one row was
    // found.
    expect(new Set(own.records.map((row: { goodsId: string }) => row.goodsId)), flow).toEqual(new Set([goodsId]))
    expect(bySupplier.total, flow).toBeLessThan(all.total)
    expect(supplierName, flow).toBeTruthy()
  }
  const fresh = await phone().session('fresh')
  // This login lacks the right to the flows, so even an empty query is refused.
  for (const flow of flows) expect((await fresh(`/dataFlow/${flow}`, {})).code).toBe('1')
})

test('goods that came back stand beside those that were sent', async () => {
  const ask = await phone().session('sales')
  // The large page brings returns and deliveries together, and a null or empty date must not
  // filter rows away.
  const { records } = (await ask('/dataFlow/pageSalesDataFlow', { pageSize: 10_000, condition: { ckStartTime: null, ckEndDate: '' } })).data
  const back = records.filter((row: { outStcTypeName: string }) => row.outStcTypeName.includes('销退'))
  expect(back.length).toBeGreaterThan(0)
  // Returned goods count negatively and carry no creation date.
  expect(back.every((row: { outStcQuantity: number, createDate?: string }) => row.outStcQuantity < 0 && !row.createDate)).toBe(true)
})
