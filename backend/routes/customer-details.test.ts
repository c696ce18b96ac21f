/*
 * Fills the label catalogue through the API and checks its refusals.
 */
import { expect, test } from 'vitest'
import { phone } from '../phone.ts'

test('the catalogue takes new labels until it is full', async () => {
  const ask = await phone().session('sales')
  const add = async (labelNm: string) => (await ask('/lht/customer/saveCustomerLabel', { labelNm })).code
  // The repeated name fails as a duplicate, the last because ten labels already stand.
  expect([await add('新标签一'), await add('新标签一'), await add('标签二'), await add('标签三'), await add('标签四')]).toEqual(['0', '1', '0', '0', '1'])
  expect((await ask('/lht/customer/findCustomerLabelList')).data).toHaveLength(10)
})
