/*
 * Checks three small decisions of the settlement page as tables of cases: which reason for blocked
 * goods is told first, what the button says when an order is too small for delivery, and who may
 * choose an address.
 */
import type { CalcFreightResult } from '@/records/cart/freight'
import type { BlockedItem, SettlementBlock } from '@/records/cart/settlement-check'
import { expect, test } from 'vitest'
import { isChoosable } from './address-state'
import { firstBlock } from './first-block'
import { shortfall } from './shortfall'

const cartOrder: SettlementBlock[] = ['NOT_PROXY_SCOPE', 'SKU_LIMIT', 'ACTIVE_STOCK', 'SPECIAL_PRODUCT']
const some = [{ itemKey: '1' } as BlockedItem]

// The order of the list decides, not that of the map's keys, and an empty list counts as no
// reason.
test.each([
  ['two reasons, in the order of the page', { SKU_LIMIT: some, NOT_PROXY_SCOPE: some }, 'NOT_PROXY_SCOPE'],
  ['an empty list before goods', { NOT_PROXY_SCOPE: [], SPECIAL_PRODUCT: some }, 'SPECIAL_PRODUCT'],
  ['only empty lists', { NOT_PROXY_SCOPE: [], SKU_LIMIT: [] }, undefined],
  ['no lists', undefined, undefined],
])('%s', (_, normalShoppingCartSkuMap, block) => {
  expect(firstBlock({ normalShoppingCartSkuMap }, cartOrder)).toBe(block)
})

const short = { fullStart: false, subLadderAmount: '80.00', subStartNum: 3 } as CalcFreightResult

// Meeting one minimum, by amount or by pieces, is enough for no text at all. When both are missed,
// the amount is the one told.
test.each([
  ['no freight rule', undefined, undefined],
  ['either minimum is enough, and the pieces are', { ...short, fullStart: true }, undefined],
  ['both are missing', short, '差80.00元起送'],
  ['only pieces are missing', { ...short, fullStartAmount: true }, '差3件商品起送'],
  ['nobody says how much is missing', { fullStart: false } as CalcFreightResult, '未达起送条件'],
])('shortfall when %s', (_, freight, text) => {
  expect(shortfall(freight)?.button).toBe(text)
})

// Without a mark, only a promoter may choose the address; an explicit N stops both.
test.each([
  ['Y', true, true],
  ['N', false, false],
  [undefined, false, true],
] as const)('an address whose check says %s: a salesman may choose it %s, a promoter %s', (isCheck, bySalesman, byPromoter) => {
  expect([isChoosable({ isCheck }, false), isChoosable({ isCheck }, true)]).toEqual([bySalesman, byPromoter])
})
