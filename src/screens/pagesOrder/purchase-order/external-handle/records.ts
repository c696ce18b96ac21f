import type { PageTarget } from '@/components/purchase-orders/purchase-pages'
import type { PurchaseOrderVo } from '@/records/purchases/purchase-order'
import type { PurchaseItemLogVo, PurchaseLogStep, PurchaseOrderOperationLogVo } from '@/records/purchases/purchase-order-log'

type Log = PurchaseOrderOperationLogVo

/** A step of the handling as it is shown. */
export interface HandlingRecord {
  log: Log
  title: string
  user?: string
  texts: string[]
  /** What "查看" opens: the order that came of it, or what was done in detail. */
  leadsTo?: PageTarget | 'steps'
}

const outOfStockPage = 'pagesOrder/out-of-stock-order/detail'
const salesOrderPage = 'pagesSalesman/salesman/customer/salesOrderDetail'

/** The order that came of a step. */
export function resultOf({ orderType, orderNo, submitOrderId, createTime: startDate }: Log, buyersId: string): PageTarget | undefined {
  if (orderType === '0' && submitOrderId)
    return { route: 'pagesOrder/order/components/orderDetail', query: { orderId: submitOrderId } }
  if (orderType === '1' && orderNo)
    return { route: outOfStockPage, query: { type: 'jump', orderNo, startDate } }
  if (orderType === '2' && orderNo)
    return { route: salesOrderPage, query: { type: 'jump', buyersId, orderNum: orderNo, startDate } }
}

/** The order that came of a line. */
export function lineResultOf({ operateType, logKey, logDate: startDate }: PurchaseItemLogVo, buyersId: string): PageTarget | undefined {
  if (operateType?.includes('QH') && logKey)
    return { route: outOfStockPage, query: { type: 'jumps', orderDetailNo: logKey, startDate } }
  if (operateType === 'KP_PH' && logKey)
    return { route: salesOrderPage, query: { type: 'jump', buyersId, orderNum: logKey, startDate } }
}

/** Where the text stands depends on the kind of step. */
function textsOf({ logNo, operatorMsg = '', purchaseLogValue: steps = [] }: Log): string[] {
  const texts = logNo === '110043'
    ? operatorMsg.split('/n')
    : logNo === '110992' && steps.length
      ? steps
          .filter(({ operateType }) => ['SUBMIT', 'CANCEL', 'HANDLE'].includes(operateType))
          .flatMap(step => step.valueList ?? [])
          .map(value => value.paramName)
      : [operatorMsg]
  return texts.filter(Boolean)
}

function plainRecord(log: Log, buyersId: string): HandlingRecord {
  const [first] = log.logNo === '110994' ? log.purchaseLogValue ?? [] : []
  const reason = first?.operateType === 'CANCEL' ? first.valueList?.[0]?.paramName : undefined
  return {
    log,
    title: log.operatorRemarkNew,
    user: log.logNo === '11001' ? undefined : log.operatorUser,
    texts: first ? [reason ?? ''].filter(Boolean) : textsOf(log),
    leadsTo: resultOf(log, buyersId),
  }
}

/** Of the collection platform: what was done with how many goods. */
function countedRecord(log: Log, buyersId: string, isOldest: boolean): HandlingRecord {
  const steps = log.purchaseLogValue ?? []
  const common = { log, title: isOldest ? '创建采购计划' : log.operatorRemarkNew, user: isOldest ? undefined : log.operatorUser }
  const operateType = steps[0]?.operateType
  if (!operateType || (log.orderType === '1' && log.orderNo))
    return { ...common, texts: textsOf(log), leadsTo: isOldest && log.orderType !== '1' ? undefined : resultOf(log, buyersId) }
  const text = operateType === 'CANCEL' ? `终止${steps.length}个品规` : log.operatorMsg?.split('【')[0] || `处理${steps.length}个品规`
  return { ...common, texts: [text], leadsTo: 'steps' }
}

/** Everything that was done about an order, the newest first. */
export function handlingRecords(
  logs: Log[] = [],
  { orderSource, buyersId }: Pick<PurchaseOrderVo, 'orderSource' | 'buyersId'>,
): HandlingRecord[] {
  const shown = logs.filter(log => log.logType)
  return orderSource === 'QX_COLLECTION_PLATFORM'
    ? shown
        .sort((one, other) => other.createTime.localeCompare(one.createTime))
        .map((log, place) => countedRecord(log, buyersId, place === shown.length - 1))
    : shown.map(log => plainRecord(log, buyersId))
}

/** What a step has made of something: "数量：5  单价：-". */
export const changeOf = ({ valueList = [] }: PurchaseLogStep) =>
  valueList.map(({ paramName, newValueText }) => `${paramName}：${newValueText || '-'}`).join('\u00A0 ')
