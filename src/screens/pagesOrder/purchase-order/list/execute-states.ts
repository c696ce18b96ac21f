import type { ExecuteStatus } from '@/records/purchases/purchase-order'

/** How far the ERP has invoiced an order, and what that means for its lines. */
export const executeStates: Record<ExecuteStatus, [name: string, meaning: string]> = {
  WAIT_EXECUTE: ['待开票', '全部明细均正在等待配货(开票)'],
  PART_EXECUTE: ['部分开票', '部分明细已配货(开票)，部分明细未配货'],
  ALL_EXECUTE: ['已开票', '全部明细均已配货(开票)完成'],
  ALL_CANCEL: ['终止配货', '全部明细均终止配货'],
  LACK_EXECUTE: ['已转缺货', '全部明细均终止配货，且提交缺货订单'],
}
