/*
 * Writes two histories: itemLogs for a single line, from the sales documents and the shortage of
 * its order, and operationLogs for a whole purchase. The latter joins the steps noted on the
 * purchase with entries that results derives from the orders. Entries carry their time as a number
 * until they are sorted, and it is dropped afterwards. operationLogs also reverses the list before
 * sorting, so that of two steps noted at the same moment the later one comes first.
 */
import type { PurchaseItemLogVo, PurchaseLogStep, PurchaseOrderOperationLogVo } from '../../../src/records/purchases/purchase-order-log.ts'
import type { World } from '../world.ts'
import type { Purchase, PurchaseLine, PurchaseStep } from './purchases.ts'
import { timeText } from '../time.ts'
import { orderedLine } from './execution.ts'
import { sources } from './sources.ts'

/** What has become of one submitted line, the newest first. */
export function itemLogs(world: World, line: PurchaseLine): PurchaseItemLogVo[] {
  const found = orderedLine(world, line)
  if (!found) return []
  const { order, place, shortage } = found
  // Quantities are indexed by the line's place in the order, not in the purchase. Documents
  // without pieces of this line are skipped.
  const logs = order.salesDocuments.filter(document => document.quantities[place]).map(({ number, time, quantities }) =>
    ({ time, logRemark: `已开票${quantities[place]}，销售单${number}`, operateType: 'KP_PH', logKey: number }))
  const missing = shortage
    ? [{
        time: shortage.created,
        logRemark: `转缺货${shortage.quantity}，缺货单${shortage.shortageId}`,
        operateType: 'QH_DD',
        logKey: shortage.shortageId,
      }]
    : []
  // Sorting goes by the numeric time; the text for the app is only made afterwards.
  return [...logs, ...missing].sort((one, other) => other.time - one.time).map(({ time, ...log }) => ({ ...log, logDate: timeText(time) }))
}

const titles: Record<PurchaseStep['kind'], string> = {
  CREATE: '创建采购计划',
  SUBMIT: '提交采购单',
  CANCEL: '终止商品',
  CLOSE: '完结采购单',
  MATCH: '更换对码商品',
  SETTLE: '招采终止确认',
  REFUSED: 'ERP退回',
}

/** Where the text of a step stands depends on its number. */
const numbers: Record<
  PurchaseStep['kind'],
  string
> = { CREATE: '11001', SUBMIT: '110992', CANCEL: '110994', CLOSE: '110995', MATCH: '110993', SETTLE: '110995', REFUSED: '110995' }

/**
 * CREATE and REFUSED are left out, and stepRecord then writes no purchaseLogValue for them.
 */
const operateTypes: Partial<Record<PurchaseStep['kind'], string>> = {
  SUBMIT: 'SUBMIT',
  CANCEL: 'CANCEL',
  MATCH: 'HANDLE',
  CLOSE: 'HANDLE',
  SETTLE: 'HANDLE',
}

function stepRecord(
  world: World,
  purchase: Purchase,
  { kind, who, time, places, text, orderId }: PurchaseStep,
): PurchaseOrderOperationLogVo & { time: number } {
  const operateType = operateTypes[kind]
  const order = world.orders.get(orderId ?? '')
  // Places are indexes into purchase.lines, so lines must not be removed or reordered once a step
  // has noted them. Name and quantity are read from the line as it is now, not as it was at the
  // step.
  const values = places.map((place): PurchaseLogStep => {
    const { productId, asked, quantity } = purchase.lines[place]!
    // A line without a known product must have `asked`, or this fails.
    const { drugNm, unit } = world.goods.get(productId ?? '') ?? asked!
    const amount = `${quantity}${unit}`
    // For MATCH the text is the former product, as changeMatch noted it. For CANCEL it is the
    // reason, shown in place of the product's name, with 终止 if none was given.
    return {
      operateType: operateType ?? '',
      operateTarget: 'PRODUCT',
      productMsg: drugNm,
      beforeUpdate: kind === 'MATCH' ? text : '待处理',
      valueList: [{ paramName: kind === 'CANCEL' ? text || '终止' : drugNm, newValueText: amount }],
    }
  })
  // The order's fields appear only for a step that carries the id of an order in the ledger.
  return {
    time,
    logType: 'PURCHASE',
    logNo: numbers[kind],
    operatorRemark: titles[kind],
    operatorRemarkNew: titles[kind],
    operatorMsg: kind === 'CREATE' ? `${sources[purchase.source].orderSourceName}提交采购计划，共${purchase.lines.length}个品规` : text,
    operatorUser: who,
    createTime: timeText(time),
    ...order && { orderType: '0', submitOrderId: order.orderId, orderNo: order.orderNum, orderStatus: '已提交' },
    purchaseLogValue: operateType ? values : undefined,
  }
}

/** What the ERP made of the orders: sales documents, and out-of-stock orders for what is missing. */
function results(world: World, purchase: Purchase) {
  const found = purchase.lines.flatMap(line => orderedLine(world, line) ?? [])
  const orders = [...new Set(found.map(entry => entry.order))]
  const names = (about: typeof found) => about.map(({ line }) => world.goods.get(line.productId)!.drugNm).join('/n')
  const record = (
    time: number,
    title: string,
    orderType: '1' | '2',
    orderNo: string,
    about: typeof found,
  ): PurchaseOrderOperationLogVo & { time: number } => ({
    time,
    logType: 'ERP',
    logNo: '110043',
    operatorRemark: title,
    operatorRemarkNew: title,
    operatorMsg: names(about),
    operatorUser: 'ERP',
    createTime: timeText(time),
    orderType,
    orderNo,
  })
  // Each order gives at most one entry for its missing goods, dated at the order's creation, and
  // one for each sales document, naming just the goods of which that document holds pieces. A
  // document that holds nothing of this purchase's lines ends up with an empty operatorMsg, and
  // the last filter drops it.
  return orders.flatMap((order) => {
    const own = found.filter(entry => entry.order === order)
    const missing = own.filter(entry => entry.shortage)
    return [
      ...missing.length ? [record(order.created, '转缺货订单', '1', order.orderNum, missing)] : [],
      ...order.salesDocuments.map(document =>
        record(document.time, '开票', '2', document.number, own.filter(({ place }) => document.quantities[place]))),
    ]
  }).filter(record => record.operatorMsg)
}

/** Everything that was done about an order, the newest first. */
export const operationLogs = (world: World, purchase: Purchase): PurchaseOrderOperationLogVo[] =>
  [...purchase.steps.map(step => stepRecord(world, purchase, step)), ...results(world, purchase)]
    .reverse().sort((one, other) => other.time - one.time).map(({ time, ...record }) => record)
