/*
 * Lists the order types as plain data; exactly one of them, NORMAL, is marked as the default.
 */
import type { OrgOrderTypeVo } from '../../../src/records/cart/settlement.ts'

export const orderTypes: OrgOrderTypeVo[] = [
  { orgOrderTypeRelId: 't1', orderTypeName: '普通订单', orderTypeCode: 'NORMAL', isDefault: 'Y' },
  { orgOrderTypeRelId: 't2', orderTypeName: '计划订单', orderTypeCode: 'PLAN', isDefault: 'N' },
  { orgOrderTypeRelId: 't3', orderTypeName: '集采订单', orderTypeCode: 'GROUP', isDefault: 'N' },
]
