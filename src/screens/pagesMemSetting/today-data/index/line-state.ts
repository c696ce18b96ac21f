import type { TodayOrderProduct } from '@/records/sales/today-data'
import { written } from '@/core/util/text'

type Line = Pick<TodayOrderProduct, 'distributionState' | 'distributionNum' | 'sendNum' | 'shouldDistributionSendNum'>

/** How far a product of an order has come. A state that nobody knows has no text. */
export function lineState({ distributionState, distributionNum, sendNum, shouldDistributionSendNum: due }: Line): string {
  return {
    WAIT_DISTRIBUTION: '未开票',
    CANCEL: '已取消',
    PART_DISTRIBUTION: written`部分开票（${distributionNum}/${due}）`,
    FINISH_DISTRIBUTION: written`开票完成（${distributionNum}/${due}）`,
    PART_SEND: written`部分发货（${sendNum}/${due}）`,
    FINISH_SEND: written`全部发货（${sendNum}/${due}）`,
  }[distributionState] ?? ''
}
