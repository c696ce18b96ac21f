/*
 * Turns a message into an ordered list of labelled values, with one function for each group of
 * messages. Each list begins with the customer's name and number; the message's type, its
 * transaction type or the current tab decides what follows. Values are passed on as they come, so
 * a field that the message lacks leaves its label with an undefined value.
 */
import type { WebsiteMsg } from '@/records/messages/message'

/** A label, what stands behind it, and its colour where that says something. */
export type MessageFact = [label: string, value?: string, tone?: 'success' | 'danger']

const customerFacts = ({ buyersNm, buyersNo }: WebsiteMsg): MessageFact[] => [['客户名称', buyersNm], ['客户编码', buyersNo]]

export function orderFacts(message: WebsiteMsg): MessageFact[] {
  const { type, orderNum, productDescribe, priceStr, paymentWayName } = message
  // Only `PURCHASE_ORDER` changes the two labels and drops the payment line; any other type is
  // laid out as an order.
  const isPlan = type === 'PURCHASE_ORDER'
  const payment: MessageFact[] = isPlan ? [] : [['支付方式', paymentWayName]]
  return [
    ...customerFacts(message),
    [isPlan ? '采购单编号' : '订单号', orderNum],
    ['品种数', productDescribe],
    [isPlan ? '采购单金额' : '订单金额', priceStr],
    ...payment,
  ]
}

/** What a purchase order's message says depends on the tab that lists it. */
export function purchaseFacts(message: WebsiteMsg, tab: string): MessageFact[] {
  const { type, orderNum, productDescribe, priceStr, dateTime, titleCopy } = message
  const common: MessageFact[] = [...customerFacts(message), ['采购单编号', orderNum]]
  // The tab is asked before the type, so in these two tabs the type makes no difference.
  if (tab === 'EXTERNAL_PRODUCT_CHECK_CODE')
    return [...common, ['本次对码成功', productDescribe]]
  // Any result but this exact text, a missing one included, gets the `danger` tone.
  if (tab === 'TERMINATION_SEND')
    return [...common, ['本次终止发货', productDescribe], ['终止结果', titleCopy, titleCopy === '终止成功' ? 'success' : 'danger']]
  return type === 'EXTERNAL_PURCHASE_ORDER_INTERFERE'
    ? [...common, ['待处理品种数', productDescribe], ['处理截止时间', dateTime]]
    : [...common, ['品种数', productDescribe], ['采购单金额', priceStr]]
}

/** Complaints and applications for refunds and returns stand in one list. */
export function afterSalesFacts(message: WebsiteMsg): MessageFact[] {
  const { type, transactionType, typeDesc, content, refundOrderNum, returnedOrderNum, priceStr } = message
  if (type === 'COMPLAINT')
    return [...customerFacts(message), ['投诉类型', typeDesc], ['问题描述', content]]
  // Whatever is not `ORDER_REFUND` counts as a return and shows the return's number.
  const number: MessageFact = transactionType === 'ORDER_REFUND' ? ['退款单号', refundOrderNum] : ['退货单号', returnedOrderNum]
  return [...customerFacts(message), number, ['售后金额', priceStr]]
}

export function licenceFacts(message: WebsiteMsg): MessageFact[] {
  const { transactionType, licenseNm, customerLicenseEndDate } = message
  // After a failed approval the line with the expiry date is left out.
  const end: MessageFact[] = transactionType === 'APPROVE_FAILURE' ? [] : [['过期时间', customerLicenseEndDate]]
  return [...customerFacts(message), ['资质名称', licenseNm], ...end]
}
