/*
 * Checks the path of an amount from typing to sending, which fault of a form is told, and what the
 * finished inquiry carries.
 */
import { expect, test } from 'vitest'
import { cleanAmount, completeAmount, plainAmount } from './amount-text'
import { inquiryFault, inquiryOf } from './inquiry'

// Each step works on the result of the one before. "-1,2.5.9" loses its minus and comma, becomes
// "12.5.9", and only the first two parts around the points are kept: "12.5", then "12.50", then
// "12.5".
test.each([
  ['12.345', '12.34', '12.34', '12.34'],
  ['3', '3', '3.00', '3'],
  ['2.5', '2.5', '2.50', '2.5'],
  ['-1,2.5.9', '12.5', '12.50', '12.5'],
  ['.', '.', '0', '0'],
  ['', '', '0', '0'],
])('"%s" is cleaned to "%s", left as "%s" and sent as "%s"', (typed, cleaned, left, sent) => {
  expect(cleanAmount(typed)).toBe(cleaned)
  expect(completeAmount(cleaned)).toBe(left)
  expect(plainAmount(left)).toBe(sent)
})

/**
 * A form without faults; each case below overrides only the fields it is about.
 */
const form = { purchaseQuantity: '5.00', purchasePrice: '15.50', contactName: '', contactPhone: '', remark: '' }

// With several faults only the first is told: in the third case the price is missing too, but the
// quantity is checked before it.
test.each([
  [{}, undefined],
  [{ contactPhone: '13800000000' }, undefined],
  [{ purchaseQuantity: '0.00', purchasePrice: '' }, '请填写预计采购数量'],
  [{ purchasePrice: '0' }, '请填写期望采购单价'],
  [{ contactPhone: '12800000000' }, '请填写正确联系电话'],
  [{ contactPhone: '1380000000' }, '请填写正确联系电话'],
])('of an inquiry with %j is said: %s', (typed, fault) => {
  expect(inquiryFault({ ...form, ...typed })).toBe(fault)
})

test('an inquiry carries the goods with their product name and plain amounts', () => {
  const goods = { productCode: 'SP1', productName: '康泰', drugName: '阿司匹林片', spec: '10片', unit: '盒', manufacturer: '甲厂' }
  expect(inquiryOf(form, goods, ['1']))
    .toMatchObject({ productName: '【康泰】阿司匹林片', purchaseQuantity: '5', purchasePrice: '15.5', orgIds: ['1'] })
  expect(inquiryOf(form, { ...goods, productName: '' }, ['1']).productName).toBe('阿司匹林片')
})
