/*
 * Turns one out-of-stock line into titled sections of label and value pairs, ready to be displayed
 * in the order given. Values pass through a common placeholder, so a gap in the record still gives
 * a row. The handling sections can lack rows altogether, and the customer section grows with the
 * way of delivery.
 */
import type { OutOfStockVo } from '@/records/goods/out-of-stock'
import { priceText } from '@/core/util/money'

type Row = [label: string, value: string | number]

interface Section {
  title: string
  /** Missing while nobody has handled it. */
  rows?: Row[]
}

/**
 * Zero and the empty string count as missing, too: a number 0 gives '-', while the text '0' stays.
 */
const shown = (value?: string | number) => value || '-'

/**
 * The handler's name alone decides: without it the result is undefined, even if a time or an
 * opinion is there.
 */
const handling = (who?: string, time?: string, opinion?: string): Row[] | undefined =>
  who ? [['处理人', who], ['处理时间', shown(time)], ['处理意见', shown(opinion)]] : undefined

/**
 * Compares the exact text of receiveType; any other value adds no rows, so the customer section
 * then ends with the carrier row.
 */
function receiverRows({ receiveType, receiver, receiverPhone, receiverAddr, ztrsfzh }: OutOfStockVo): Row[] {
  switch (receiveType) {
    case '货运': return [['收货人', shown(receiver)], ['收货人电话', shown(receiverPhone)], ['收货地址', shown(receiverAddr)]]
    case '自提': return [['自提人', shown(receiver)], ['自提人身份证', shown(ztrsfzh)]]
    default: return []
  }
}

export const sectionsOf = (line: OutOfStockVo): Section[] => [
  {
    title: '缺货品种信息',
    rows: [
      ['商品名称', shown(line.productName)],
      ['商品编码', shown(line.productCode)],
      ['生产厂家', shown(line.manufacturer)],
      ['规格/单位', `${shown(line.spec)}/${shown(line.unit)}`],
      ['缺货数量', shown(line.outOfStockNum)],
      ['满足数量', shown(line.satisfyNum)],
      ['开票状态', shown(line.distributionStatus)],
      ['销售处理状态', shown(line.handleStatus)],
      ['单价', priceText(shown(line.unitPrice), { sign: '￥' })],
      ['小计', priceText(shown(line.subtotal), { sign: '￥' })],
    ],
  },
  {
    title: '采购信息',
    rows: [
      ['采购员', shown(line.purchaseUser)],
      ['采购类型', shown(line.purchaseType)],
      ...line.purchaseType === '内部调拨' ? [['转货公司', shown(line.transferCompany)] satisfies Row] : [],
      ['计划到货日期', shown(line.planArrivalDate)],
      ['到货数量', shown(line.arrivalNum)],
      ['到货批次批号', shown(line.arrivalBatchNo)],
    ],
  },
  { title: '销售处理', rows: handling(line.saleHandleUser, line.saleHandleTime, line.handleOpinion) },
  { title: '采购处理', rows: handling(line.purchaseHandleUser, line.purchaseHandleTime, line.purchaseHandleOpinion) },
  {
    title: '客户信息',
    rows: [
      ['客户名称', shown(line.buyersName)],
      ['客户编码', shown(line.buyersCode)],
      ['业务员', shown(line.salesmanName)],
      ['承运方式', shown(line.receiveType)],
      ...receiverRows(line),
    ],
  },
  {
    title: '缺货单信息',
    rows: [
      ['缺货总单ID', shown(line.outOfStockId)],
      ['缺货订单行号', shown(line.outOfStockLineNo)],
      ['缺货单状态', shown(line.orderStatus)],
      ['缺货来源', shown(line.source)],
      ['平台订单ID', shown(line.platformOrderId)],
      ['缺货录入时间', shown(line.createTime)],
      ['录入人', shown(line.createUser)],
    ],
  },
]
