/*
 * Works out from an order's present record which steps it has gone through, and makes a message of
 * each. orderNews picks the salesman's recent orders, stagesOf reads state, payments, parcels and
 * events back into dated stages, and meanings supplies the wording. As the stages are derived anew
 * at every call, one can also vanish: the signing of a parcel does so once the order is finished.
 */
import type { Order } from '../orders/orders.ts'
import type { News, NewsSource } from './news.ts'
import { grouped } from '../money.ts'
import { orderAmount } from '../orders/orders.ts'
import { paymentWayNames } from '../orders/payment-ways.ts'
import { midnight, timeText } from '../time.ts'
import { customersFacts } from './news.ts'

const meanings = {
  ORDER_WAIT_PAY: '订单已提交，等待客户付款',
  ORDER_WAIT_SEND: '订单已生效，仓库正在备货',
  ORDER_SEND: '商品已发出，请留意物流信息',
  ORDER_SIGN: '客户已签收一个包裹',
  ORDER_FINISH: '客户已收货，交易完成',
  ORDER_CANCEL: '订单已取消',
  ORDER_CLOSE: '订单已关闭',
}

/**
 * A state has to be a key of meanings, so a stage without wording does not compile. Stages of the
 * whole order leave which out.
 */
interface Stage { state: keyof typeof meanings, time: number, which?: string }

/** The states that an order has gone through. */
function stagesOf({ created, paymentWayCode, processStatCode, payments, parcels, events }: Order): Stage[] {
  const stages: Stage[] = []
  const isAgreed = !['UNREVIEWED', 'WAIT_APPROVE', 'CANCEL'].includes(processStatCode)
  // These texts must match the recorded events to the letter; review in order-actions.ts writes
  // the second. With neither event, the order counts as agreed when it was created.
  const agreed = events.find(({ what }) => ['客户已确认订单', '队长审核通过'].includes(what))?.time ?? created
  if (paymentWayCode === 'CASH') {
    if (processStatCode !== 'UNREVIEWED') stages.push({ state: 'ORDER_WAIT_PAY', time: created })
    // The first payment dates this stage; later ones add nothing.
    if (payments[0]) stages.push({ state: 'ORDER_WAIT_SEND', time: payments[0].time })
  }
  else if (isAgreed) {
    stages.push({ state: 'ORDER_WAIT_SEND', time: agreed })
  }
  const isFinished = processStatCode === 'FINISH'
  for (const { packageId, sent, signed } of parcels) {
    stages.push({ state: 'ORDER_SEND', time: sent, which: packageId })
    if (signed && !isFinished) stages.push({ state: 'ORDER_SIGN', time: signed, which: packageId })
  }
  // Parcels signed at 50 and 70 in an order created at 10 give 70; without any signature it is 10.
  if (isFinished) stages.push({ state: 'ORDER_FINISH', time: Math.max(created, ...parcels.map(parcel => parcel.signed ?? 0)) })
  // Relies on the ending being the last event recorded.
  const ended = events.at(-1)?.time ?? created
  if (processStatCode === 'CANCEL') stages.push({ state: 'ORDER_CANCEL', time: ended })
  if (processStatCode === 'CLOSED') stages.push({ state: 'ORDER_CLOSE', time: ended })
  return stages
}

/** A salesman hears of every step of his orders. What is older than a month has come to its end. */
export const orderNews: NewsSource = ({ orders, customers }, { salesmanId, orgId }) =>
  [...orders.values()]
    .filter(order => order.salesmanId === salesmanId && order.orgId === orgId && !order.isOffline && order.created >= midnight(30))
    .flatMap((order) => {
      const customer = customers.get(order.buyersId)!
      const { orderId, orderNum, lines, paymentWayCode } = order
      const priceStr = `¥${grouped(orderAmount(order))}`
      // The parcel's id in the key lets two parcels of one order be told separately.
      return stagesOf(order).map(({ state, time, which = '' }): News => ({
        key: `${orderId} ${state} ${which}`,
        time,
        type: 'ORDER',
        transactionType: state,
        transactionId: orderId,
        createTime: timeText(time),
        content: `<b>${customer.buyersNm}</b>的订单 ${orderNum}，金额 ${priceStr}`,
        orderStatusCopy: meanings[state],
        ...customersFacts(customer),
        orderNum,
        productDescribe: `${lines.length}个品种`,
        priceStr,
        paymentWayName: paymentWayNames[paymentWayCode],
      }))
    })
