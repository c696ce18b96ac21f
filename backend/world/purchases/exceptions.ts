/*
 * Lists what is wrong with a purchase, each entry with a code, a text, a time and advice on what
 * to do. The kinds don't exclude each other, so up to three entries come back, and an empty list
 * if nothing is wrong.
 */
import type { ErrorStateInfoVo, PurchaseErrorCode } from '../../../src/records/purchases/purchase-order.ts'
import type { Purchase, PurchaseLine } from './purchases.ts'
import { timeText } from '../time.ts'
import { isOpen } from './purchases.ts'

const isUnmatched = (line: PurchaseLine) => isOpen(line) && !line.productId

const exception = (errorStateCode: PurchaseErrorCode, errorState: string, time: number, errorOperate: string): ErrorStateInfoVo =>
  ({ errorStateCode, errorState, errorDate: timeText(time), errorOperate })

/** What keeps an order from going its usual way. */
export function exceptionsOf({ refusal, lines, created }: Purchase): ErrorStateInfoVo[] {
  // endInvoiced marks a line without adding an ending, so the time falls back to the creation of
  // the purchase.
  return [
    ...refusal ? [exception('SUBMIT_ERROR', `提交ERP失败：${refusal.why}`, refusal.time, '请核对后重新提交，或终止采购单')] : [],
    ...lines.some(line => line.isEndedOutside)
      ? [exception('CANCEL_FAIL', '已开票招采终止', lines.find(line => line.isEndedOutside)!.endings.at(-1)?.time ?? created, '请确认已开票商品是否继续发货')]
      : [],
    ...lines.some(isUnmatched) ? [exception('PRODUCT_CODE', '商品未对码', created, '请联系内勤对码，或终止未对码商品')] : [],
  ]
}
