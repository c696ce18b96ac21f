/*
 * Three sources that each work out news for a salesman from the present state of the world:
 * complaints, after-sales cases, and licences. Nothing is stored here; news is made anew at each
 * call, so its key has to be built from facts that stay the same between calls. Complaints and
 * licences start from the addressee's own customers, after-sales cases from the order.
 */
import type { News, NewsSource } from './news.ts'
import { afterSales } from '../after-sales/after-sales-cases.ts'
import { refusalTimes } from '../customers/applications.ts'
import { complaints } from '../customers/complaints.ts'
import { statusOf } from '../customers/licences.ts'
import { grouped } from '../money.ts'
import { dateText, DAY, midnight } from '../time.ts'
import { customersFacts, ownCustomers } from './news.ts'

export const complaintNews: NewsSource = (world, addressee) => {
  // Serves both as the test of whose complaint it is and as the source of the customer's facts.
  const own = new Map(ownCustomers(world, addressee).map(customer => [customer.buyersId, customer]))
  return world.of(complaints)
    .filter(({ buyersId }) => own.has(buyersId))
    .map(({ complaintId, buyersId, created, typeDesc, complaintDesc }): News => ({
      key: complaintId,
      time: created,
      type: 'COMPLAINT',
      transactionId: complaintId,
      content: complaintDesc,
      ...customersFacts(own.get(buyersId)!),
      typeDesc,
    }))
}

/**
 * The salesman and organisation on the order decide who hears of a case, not whose customer the
 * buyer is.
 */
export const afterSalesNews: NewsSource = (world, { salesmanId, orgId }) => world.of(afterSales).flatMap((found): News[] => {
  const order = world.orders.get(found.orderId)!
  if (order.salesmanId !== salesmanId || order.orgId !== orgId) return []
  const customer = world.customers.get(order.buyersId)!
  const isRefund = found.kind === 'REFUND'
  // Goods and freight applied for are added up before formatting.
  const priceStr = `¥${grouped(found.appliedGoods + found.appliedFreight)}`
  // The case number goes into one of two fields, whose name is computed from the kind of case.
  return [{
    key: found.caseId,
    time: found.created,
    type: 'AFTER_SALES_ORDERS',
    transactionType: isRefund ? 'ORDER_REFUND' : 'ORDER_RETURNED',
    transactionId: found.caseId,
    content: `<b>${customer.buyersNm}</b>申请${isRefund ? '退款' : '退货'}，金额 ${priceStr}`,
    ...customersFacts(customer),
    priceStr,
    [isRefund ? 'refundOrderNum' : 'returnedOrderNum']: found.caseNum,
  }]
})

const troubles = { ADVENT: '即将过期', EXPIRE: '已过期' }

/** Licences that end, and applications whose papers the office has refused. */
export const licenceNews: NewsSource = (world, addressee) => ownCustomers(world, addressee).flatMap((customer) => {
  const about = { type: 'QUALIFICATIONS', transactionId: customer.buyersId, ...customersFacts(customer) }
  const ending = customer.licences.filter(licence => licence.require).flatMap((licence): News[] => {
    const state = statusOf(licence)
    // A licence without an end date gives no news. The test of the state also limits it to the two
    // keys that troubles has.
    if (!licence.ends || (state !== 'ADVENT' && state !== 'EXPIRE')) return []
    // State and end date are part of the key, so a licence gives one piece of news when it nears
    // its end and another when it has expired, and a new end date starts afresh. The first is
    // dated 60 days before the end, the second at the end itself.
    return [{
      ...about,
      key: `${customer.buyersId} ${licence.value} ${state} ${licence.ends}`,
      time: state === 'EXPIRE' ? licence.ends : licence.ends - 60 * DAY,
      transactionType: state,
      content: `<b>${customer.buyersNm}</b>的${licence.name}${troubles[state]}`,
      licenseNm: licence.name,
      customerLicenseEndDate: dateText(licence.ends),
    }]
  })
  const licenseNm = customer.licences[0]?.name ?? '营业执照'
  const refusedAt = world.of(refusalTimes).get(customer.buyersId)
  // Built for every customer but used only if the status below is a refusal. Without a noted time
  // it is dated by midnight(1), and the key has nothing after "refused".
  const refused: News = {
    ...about,
    key: `${customer.buyersId} refused ${refusedAt ?? ''}`,
    time: refusedAt ?? midnight(1),
    transactionType: 'APPROVE_FAILURE',
    content: `<b>${customer.buyersNm}</b>的${licenseNm}审核未通过`,
    licenseNm,
  }
  return customer.approveStat === 'APPROVE_FAILURE' ? [...ending, refused] : ending
})
