/*
 * Checks which obstacle `purchaseObstacle` names first. A row that fills several fields shows
 * which of them wins: with both lists filled the missing licences do, with `expireList` and
 * `rangeName` the expired ones.
 */
import type { ProductCheckInfo } from '@/records/goods/goods-detail'
import { expect, test } from 'vitest'
import { purchaseObstacle } from './purchase-gate'

test.each<[string, Partial<ProductCheckInfo>, string | undefined, string | undefined]>([
  ['missing licences come first', { lackList: ['GSP证书', '营业执照'], expireList: ['许可证'] }, '客户缺少【GSP证书】或其他相关资质', '【GSP证书、营业执照】'],
  ['then those that have expired', { lackList: [], expireList: ['许可证'], rangeName: '中药' }, '【许可证】已过期', '【许可证】'],
  ['then the business scope', { rangeName: '中药', isRange: 'N' }, '客户缺少经营范围【中药】', '【中药】'],
  ['then the server\'s own reason', { isNoForbidSales: 'N', msg: ['该商品禁销'] }, '该商品禁销', undefined],
  ['which may be missing', { isProductControl: 'N' }, '', undefined],
  ['nothing stands in the way', { isRange: 'Y', lackList: [], msg: ['可购买'] }, undefined, undefined],
])('%s', (_, check, reason, content) => {
  const obstacle = purchaseObstacle(check)
  // Without an obstacle both are undefined, whereas an unexplained refusal has the reason ''.
  // Callers must not take that empty text for consent.
  expect([obstacle?.reason, obstacle?.details?.content]).toEqual([reason, content])
})
