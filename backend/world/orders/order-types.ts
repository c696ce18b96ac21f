import type { OrgOrderTypeVo } from '../../../src/records/settlement.ts'

export const orderTypes: OrgOrderTypeVo[] = [
  { orgOrderTypeRelId: 't1', orderTypeName: '普通订单', isDefault: 'Y' },
  { orgOrderTypeRelId: 't2', orderTypeName: '计划订单', isDefault: 'N' },
  { orgOrderTypeRelId: 't3', orderTypeName: '集采订单', isDefault: 'N' },
]
