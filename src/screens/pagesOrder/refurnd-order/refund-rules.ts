import type { ChosenLine, OrderItemIsSendVo, OrderItemPageVo, RefundableOrderVo, RefundReason } from '@/records/after-sales/refund'
import { $parseFloat, withoutCommas } from '@/core/util/amount'
import { addCalc, round, worthOf } from '@/core/util/decimal'
import { cutToGrid } from '@/core/util/quantity-grid'
import { written } from '@/core/util/text'

/** A group buy that still waits for others is refunded as a whole. */
export const isLocked = ({ orderType, groupIsWaitSuccess }: Pick<RefundableOrderVo, 'orderType' | 'groupIsWaitSuccess'>) =>
  orderType === 'GROUP_ACTIVITY' && groupIsWaitSuccess === 'Y'

/** What a typed text asks back: whole packs, never more than is left. */
export function refundQuantity(
  text: string | number,
  { notSendQuantity, packCoefficient }: Pick<OrderItemPageVo, 'notSendQuantity' | 'packCoefficient'>,
): number {
  const wanted = Math.min(Number(text) || 0, notSendQuantity)
  return Math.max(0, cutToGrid(wanted, { own: packCoefficient || 1 }))
}

/** All that is left is worth what the server says; a part of it is added up line by line. */
export function refundTotal(
  { totalReturnableQuantity, totalReturnableAmount }: Pick<RefundableOrderVo, 'totalReturnableQuantity' | 'totalReturnableAmount'>,
  lines: Pick<ChosenLine, 'returnedQuantity' | 'settlePrice'>[],
): string {
  const quantity = lines.reduce((sum, line) => sum + line.returnedQuantity, 0)
  if (quantity && quantity === totalReturnableQuantity)
    return withoutCommas(totalReturnableAmount)
  return round(lines.map(line => worthOf(line.settlePrice, line.returnedQuantity)).reduce(addCalc, 0))
}

/** What to tell of the lines that stand against a refund. `isOutdated`: the choice has to be made anew. */
export function objectionOf(lines: OrderItemIsSendVo[]): { text: string, isOutdated: boolean } | undefined {
  const invoiced = lines.findIndex(line => line.isSend === 'Y')
  const before = invoiced < 0 ? lines : lines.slice(0, invoiced)
  const line = before.find(line => line.isApplyRefund === 'Y') ?? lines[invoiced] ?? lines.find(line => line.isReturnable !== 'Y')
  if (!line)
    return undefined
  const name = written`【${line.productNm}】`
  if (line.isSend === 'Y')
    return { text: `${name}商品正在开票中，暂无法申请退款，请等待开票完成后进行退货申请`, isOutdated: false }
  if (line.isApplyRefund === 'Y')
    return { text: `${name}有一笔退款申请正在处理中，请等待处理完成后再发起新的申请`, isOutdated: false }
  return { text: `${name}商品已开票数量发生变化，请重新填写退款单`, isOutdated: true }
}

export interface RefundAnswers {
  reason?: RefundReason
  /** The reason in the salesman's own words. */
  written: string
  description: string
  freight: string
}

export const lacksWords = ({ reason, written }: RefundAnswers) => reason?.dictValue === 'OTHER' && !written.trim()

/** What keeps the application from being sent. */
export function missingIn(
  answers: RefundAnswers,
  { refundFreightAmount, isOnlyFreight }: { refundFreightAmount?: string, isOnlyFreight: boolean },
): string | undefined {
  if (!answers.reason)
    return '请选择原因'
  if (lacksWords(answers))
    return '请完整上传红色必填项'
  const freight = Number(answers.freight)
  if (!(freight >= 0) || (isOnlyFreight && !freight))
    return '请输入正确的退运费金额'
  return freight > $parseFloat(refundFreightAmount) ? '输入金额大于可退最大额度' : undefined
}
