import type { OutOfStockVo } from '@/records/goods/out-of-stock'
import { getTime } from '@/core/util/dates'

type Handling = Partial<Pick<
  OutOfStockVo,
  'saleHandleTime' | 'saleHandleUser' | 'handleOpinion' | 'purchaseHandleTime' | 'purchaseUser' | 'purchaseHandleOpinion'
>>

const monthAndDay = (time: string) => getTime('yyyy-MM-dd', time).slice(5)

/** What was last done about a line; of equal times the purchasing side's word counts. Its head names the purchaser in charge. */
export function latestHandling(line: Handling): { head: string, opinion: string } | undefined {
  const { saleHandleTime: sold, purchaseHandleTime: bought } = line
  if (sold && (!bought || getTime('timeStamp-13', sold) > getTime('timeStamp-13', bought)))
    return { head: `${monthAndDay(sold)}:销售(${line.saleHandleUser ?? ''})处理:`, opinion: line.handleOpinion || '-' }
  if (bought)
    return { head: `${monthAndDay(bought)}:采购(${line.purchaseUser ?? ''})处理:`, opinion: line.purchaseHandleOpinion || '-' }
}
