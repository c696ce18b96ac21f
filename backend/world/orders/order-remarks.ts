import type { OrderRemarkRelVo } from '../../../src/records/cart/settlement.ts'
import { subject } from '../subject.ts'

/** What salesmen often remark, by loginId. */
export const orderRemarks = subject(() => new Map<string, OrderRemarkRelVo[]>([
  ['sales', ['请随货附上检验报告', '送货前电话联系'].map((remark, index) => ({ orderRemarkRelId: `m${index + 1}`, remark }))],
]))
