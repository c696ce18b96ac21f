/*
 * Saves a choice of tools and reads the home page's list back to see what survives of it.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('the home keeps the chosen tools in order and fills up with permitted ones', async () => {
  const ask = await phone().session('fresh')
  // 'coupon' must drop out, and the foreign path must give way to the table's own.
  const chosen = [{ value: 'allOrder' }, { value: 'coupon' }, { value: 'customer', path: 'https://elsewhere.example' }]
  await ask('/lht/app/workBench/saveTool', { key: null, value: JSON.stringify(chosen) })
  const tools = JSON.parse((await ask('/lht/app/workBench/getTool?key=14')).data.value)
  expect(tools.map((tool: { value: string }) => tool.value)).toEqual(['allOrder', 'customer', 'varietyInquiry'])
  expect(tools[1].path).toMatch(/^\/pagesSalesman/)
})
