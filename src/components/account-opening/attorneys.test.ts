/*
 * Checks the scope of a power of attorney as it is read, ticked and written, then the faults of an
 * entry, and last the way of cards to licences and back.
 */
import type { AttorneyEntry } from './attorneys'
import type { ScopeWord } from './proxy-scope'
import { expect, test } from 'vitest'
import { attorneyCards, attorneyFault, attorneyLicence, isUntouched } from './attorneys'
import { readScope, tickScope, writeScope } from './proxy-scope'

// The first 其他 ends the ticked words: what follows is free text, even if it holds 收货 or 其他 again.
test.each<[text: string, ticked: ScopeWord[], other: string]>([
  ['采购', ['采购'], ''],
  ['采购,收货', ['采购', '收货'], ''],
  ['采购,其他,代收货款', ['采购', '其他'], '代收货款'],
  ['采购,收货,其他,对账,收货,其他', ['采购', '收货', '其他'], '对账,收货,其他'],
])('the scope "%s" is read and written', (text, ticked, other) => {
  expect(readScope(text)).toEqual({ ticked, other })
  expect(writeScope({ ticked, other })).toBe(text)
})

// Read only, since writing joins by "," and would not give back the "、".
test('a scope that was written elsewhere keeps its words', () => {
  expect(readScope('采购、收货')).toEqual({ ticked: ['采购', '收货'], other: '' })
})

// A tap on the only word leaves it ticked, a new word goes before 其他, and unticking 其他 drops its
// text 代办.
test.each<[before: string, tapped: ScopeWord, after: string]>([
  ['采购', '采购', '采购'],
  ['采购,其他,代办', '收货', '采购,收货,其他,代办'],
  ['采购,收货,其他,代办', '其他', '采购,收货'],
])('of "%s" a tap on %s leaves "%s"', (before, tapped, after) => {
  expect(writeScope(tickScope(readScope(before), tapped))).toBe(after)
})

/**
 * Without fault as it stands, so each case below fails only by what it changes.
 */
const entry: AttorneyEntry = { purchaserName: '', ipNum: '', scope: readScope('采购'), proxyStartDate: '', proxyEndDate: '' }
// Order counts: the second case also lacks the text for 其他, yet the identity is reported first.
// Equal dates are refused, while 2025-12-31 to 2026-01-01 passes.
test.each<[change: Partial<AttorneyEntry>, fault: string | undefined]>([
  [{}, undefined],
  [{ ipNum: '330102199001011234', scope: readScope('采购,其他') }, '委托人身份信息不能相同'],
  [{ scope: readScope('采购,其他') }, '委托范围选择其他时输入框必填'],
  [{ proxyEndDate: '2026-01-01' }, '请完善委托书有效期'],
  [{ proxyStartDate: '2026-01-01', proxyEndDate: '2026-01-01' }, '委托书结束时间需大于开始时间'],
  [{ proxyStartDate: '2025-12-31', proxyEndDate: '2026-01-01' }, undefined],
])('%o is answered by %s', (change, fault) => {
  // The empty text among the others' numbers shows that attorneys without a number do not clash.
  expect(attorneyFault({ ...entry, ...change }, ['', '330102199001011234'])).toBe(fault)
})

test('cards come back from a draft, which gives them no ids, each with a key of its own', () => {
  const [first] = attorneyCards([])
  expect(isUntouched(first!)).toBe(true)
  const scan = { name: 'a.jpg', extname: 'jpg', path: '/a.jpg', url: '/a.jpg', fileId: 'f1', buyersLicenseRelId: '' }
  // Both copies carry the id of `first`, which `attorneyLicence` leaves out.
  const attorneys = [{ ...first!, purchaserName: '林知远' }, { ...first!, purchaserName: '苏禾', ipNum: '1', scans: [scan] }]
  const licence = { buyersLicenseRelId: 'r1', value: '24', imgFiles: [], customerLicenseEndDate: '' }
  // Three licences go in and two cards come out, as the first is no power of attorney.
  const cards = attorneyCards([licence, ...attorneys.map(attorneyLicence)])
  expect(cards.map(({ purchaserName, ipNum, scans }) => [purchaserName, ipNum, scans[0]?.path]))
    .toEqual([['林知远', '', undefined], ['苏禾', '1', '/a.jpg']])
  expect(new Set(cards.map(({ id }) => id)).size).toBe(2)
})
