import type { ErpAnswer } from '@/records/purchases/purchase-handling'
import type { PurchaseLineStatus, PurchaseOrderItemVo, TerminationRecord } from '@/records/purchases/purchase-line'
import { $parseFloat } from '@/core/util/amount'
import { addCalc } from '@/core/util/decimal'
import { written } from '@/core/util/text'

const finished: PurchaseLineStatus[] = ['SUBMIT_SUCCESS', 'CANCEL', 'END']

type State = Pick<PurchaseOrderItemVo, 'detailStatus' | 'confirmFlag'>

/** It can still be submitted or ended. */
export const isOpen = ({ detailStatus }: Pick<State, 'detailStatus'>) => !finished.includes(detailStatus)

/** It will not be ordered. */
export const isEnded = ({ detailStatus }: Pick<State, 'detailStatus'>) => detailStatus === 'CANCEL' || detailStatus === 'END'

/** The lines that have not been ended; all lines when every one has been. */
export function remainingLines<Line extends Pick<State, 'detailStatus'>>(lines: Line[]): Line[] {
  const remaining = lines.filter(line => !isEnded(line))
  return remaining.length ? remaining : lines
}

/** The salesman may still decide; the time to confirm some lines is over. */
export const mayTick = (line: State) => isOpen(line) && line.confirmFlag !== '0'

/** It waits for the salesman until its time is over; then the server goes on by itself. */
export const awaitsConfirmation = ({ detailStatus, confirmFlag }: State) => detailStatus === 'WAIT_APPROVE' && confirmFlag === '1'

const statusTexts: Partial<Record<PurchaseLineStatus, string>> = { PART_SUCCESS: '部分提交', CANCEL: '终止', END: '全部处理' }

export function statusText({ detailStatus, confirmFlag }: State): string {
  if (detailStatus === 'SUBMIT_SUCCESS')
    return confirmFlag === '0' || confirmFlag === '1' ? '全部处理' : '待开票'
  return statusTexts[detailStatus] ?? '待处理'
}

/** Who has ended a line, why and when. */
export function terminations({ cancelMsg }: Pick<PurchaseOrderItemVo, 'cancelMsg'>): string[] {
  try {
    const records = JSON.parse(cancelMsg || '[]') as TerminationRecord[] // as the server writes it
    return records.map(({ operateUser, operateMsg, operateDate }) => written`${operateUser}终止:${operateMsg}(${operateDate})`)
  }
  catch {
    return []
  }
}

/** What lines cost together, with two decimals. */
export const linesTotal = (lines: Pick<PurchaseOrderItemVo, 'originalTotalPrice'>[]): string =>
  lines.map(line => $parseFloat(line.originalTotalPrice)).reduce(addCalc, 0).toFixed(2)

type Line = Pick<PurchaseOrderItemVo, 'purchaseOrderDetailId' | 'detailStatus'>

/**
 * What has become of lines that were submitted or ended, by comparing them with the present ones; nothing while they are
 * unchanged.
 */
export function fateOf(sent: readonly Line[], present: readonly Line[], wish: 'SUBMIT' | 'CANCEL'): ErpAnswer | undefined {
  const states = new Map(present.map(line => [line.purchaseOrderDetailId, line.detailStatus]))
  const changed = sent.filter(isOpen).map(line => ({ line, now: states.get(line.purchaseOrderDetailId) }))
  if (changed.every(({ line, now }) => now === line.detailStatus))
    return undefined
  const isDone = changed.every(({ line, now }) => now && now !== line.detailStatus && (now === 'CANCEL') === (wish === 'CANCEL'))
  return { isErpsuccess: isDone ? 'Y' : 'N' }
}
