/*
 * Checks which customers can be chosen in a list and which mark they carry, on rows cut down to
 * the three fields that both rules read.
 */
import type { SelectCustomer } from '@/records/customers/customer'
import { expect, test } from 'vitest'
import { customerMark, showChooseBtn } from './customer-rules'

const customer = (
  approveStat: SelectCustomer['approveStat'],
  isRelevance: 'Y' | 'N' = 'N',
  licenseStatus: SelectCustomer['licenseStatus'] = 'NORMAL',
) =>
  ({ approveStat, isRelevance, licenseStatus })

test.each([
  ['choose', customer('APPROVE_SUCCESS'), true],
  ['choose', customer('WAIT_CONFIRM', 'Y'), true],
  ['choose', customer('WAIT_CONFIRM'), false],
  ['notChoose', customer('APPROVE_SUCCESS', 'Y'), true],
  ['notChoose', customer('APPROVE_SUCCESS'), false],
  ['', customer('APPROVE_SUCCESS', 'Y'), false],
] as const)('a list opened to "%s" lets %o be chosen: %s', (chooseType, row, chosen) => {
  expect(showChooseBtn(row, chooseType)).toBe(chosen)
})

// The expected marks stand in the order filed, then unfiled. A missing licence comes before a
// pending approval in both lists, while an expired one counts only among filed customers, so the
// second row expects no mark when unfiled.
test.each([
  [customer('WAIT_APPROVE', 'N', 'LACK'), '资质缺失', '资质缺失'],
  [customer('APPROVE_SUCCESS', 'N', 'EXPIRE'), '资质过期', undefined],
  [customer('WAIT_APPROVE'), undefined, '待审核'],
  [customer('APPROVE_FAILURE'), undefined, '驳回'],
  [customer('WAIT_CONFIRM'), '待主数据确认', '待主数据确认'],
])('%o is marked %s when filed, %s before', (row, filed, unfiled) => {
  expect(customerMark(row, true)?.text).toBe(filed)
  expect(customerMark(row, false)?.text).toBe(unfiled)
})
