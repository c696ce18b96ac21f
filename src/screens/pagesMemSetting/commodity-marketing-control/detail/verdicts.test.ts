/*
 * Checks single rows of the verdict table by their caption, with details that hold just the field
 * in question. The cases fix which missing values count as bad.
 */
import type { ControlSalesDetails } from '@/records/sales/marketing-control'
import { expect, test } from 'vitest'
import { verdicts } from './verdicts'

test.each<[string, ControlSalesDetails, string, boolean]>([
  ['控销渠道', { channelStatus: '可购买' }, '可购买', false],
  ['控销渠道', {}, '-', true],
  ['商家控销', { isProductControl: 'N' }, '可购买', false],
  ['商家控销', { isProductControl: 'Y' }, '不可购买', true],
  ['商家控销', {}, '-', false],
  ['客户资信', { byersCreditStatus: '未开户' }, '未开户', true],
  ['限购数量', { isLimit: 'N' }, '未限购', false],
  ['限购数量', { isLimit: 'Y', limitQuantityDay: 20 }, '每单限购：- 每天限购：20 每周限购：- 每月限购：-', false],
  ['可销库存', { salesStock: 0 }, '-', false],
])('%s of %o is %s', (caption, details, text, isBad) => {
  // An absent isBad is read as false, as rows without a judgement leave it out.
  const row = verdicts(details).find(row => row.caption === caption)!
  expect([row.lines.join(' '), Boolean(row.isBad)]).toEqual([text, isBad])
})
