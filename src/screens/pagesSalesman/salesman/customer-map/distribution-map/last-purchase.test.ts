/*
 * Builds customers as if they had been loaded for one filter and holds them against another. Only
 * where time and product agree may purchaseState say "bought" or "nothing".
 */
import type { NearbyCustomer } from '@/components/map/customer-map'
import type { ProductVo } from '@/records/goods/goods'
import { expect, test } from 'vitest'
import { askedBy, purchaseState } from './last-purchase'

const product = { productId: 'p1' } as ProductVo
/**
 * Has no `asked`, so nothing tells which goods it was loaded for.
 */
const record = { buyersId: 'b1', buyersNm: '', customerTypeName: '', ettleAccountId: '' }
/**
 * Stamps the record through askedBy, by which purchaseState also compares, so both sides have the
 * same shape.
 */
const answering = (filter: Parameters<typeof askedBy>[0], lastSellDate?: string): NearbyCustomer =>
  ({ ...record, lastSellDate, asked: { lat: 0, lon: 0, buyerTypeCodes: [], ...askedBy(filter) } })

// In the last row both product ids are undefined and therefore agree. The result is still "no
// filter" rather than "nothing", because the missing product is tested first.
test.each([
  ['the goods bought', answering({ product, time: 'JUNE' }, '2026-01-01'), { product, time: 'JUNE' }, 'bought'],
  ['not bought', answering({ product, time: 'JUNE' }), { product, time: 'JUNE' }, 'nothing'],
  [
    'an answer for other goods',
    answering({ product: { ...product, productId: 'p2' }, time: 'JUNE' }, '2026-01-01'),
    { product, time: 'JUNE' },
    'untold',
  ],
  ['an answer for another time', answering({ product, time: 'NO_LIMIT' }, '2026-01-01'), { product, time: 'MARCH' }, 'untold'],
  ['one found by his name', record, { product, time: 'JUNE' }, 'untold'],
  ['no goods chosen', answering({ time: 'NO_LIMIT' }), { time: 'NO_LIMIT' }, 'no filter'],
] as const)('%s', (_, customer, filter, state) => expect(purchaseState(customer, filter)).toBe(state))
