/*
 * Lists, shows and decides after-sales cases, and takes refund applications for an order. Handlers
 * that work on a case find it through visibleCases, so the caller's sight of the order decides
 * what he can reach. Handlers that begin with an order go through visibleOrder instead. Either way
 * the record found is handed on with the request's data, and the rules of approving, rejecting or
 * applying lie in the functions called.
 */
import type { Context } from 'hono'
import type { AfterSalesCondition, ReviewVo } from '../../../src/records/after-sales/after-sales.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { RefundCheck, RefundOrderSaveVo, RefundReason } from '../../../src/records/after-sales/refund.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { afterSales as cases } from '../../world/after-sales/after-sales-cases.ts'
import { afterSalesDetail, afterSalesRecord, tabOf } from '../../world/after-sales/after-sales-records.ts'
import { approve, orderOf, reject, restart, revoke } from '../../world/after-sales/after-sales-review.ts'
import { applyForRefund, refundableOrder, refundObjections } from '../../world/after-sales/refunds.ts'
import { visibility, visibleOrder } from '../orders/order-views.ts'

/** Refunds and returns: applying for them, reviewing them, following them. */
export const afterSales = family()

/**
 * A case has no access rule of its own here: it is seen exactly when the order behind it is.
 */
function visibleCases(c: Context<Env>) {
  const world = c.get('world')
  const isVisible = visibility(c)
  return world.of(cases).filter(found => isVisible(orderOf(world, found)))
}

/**
 * An unknown id and one outside the caller's view end in the same refusal. As refuse does not
 * return, callers get a case without testing for undefined.
 */
const caseOf = (c: Context<Env>, id = '') => visibleCases(c).find(found => found.caseId === id) ?? refuse('1', '没有这张售后单，或您无权查看')

afterSales.post('/lht/returnsAndRefunds/pageReturnsAndRefundsList', async (c) => {
  const query = await bodyOf<PageQuery<AfterSalesCondition>>(c)
  const { keyword = '', returnedOrderStat, type } = query.condition ?? {}
  // The reversal acts on the array that filter made, not on the world's list. An empty type lets
  // each kind through, while the tab must match exactly. The keyword " ab12 " is searched as
  // "AB12", which relies on case numbers being written in capitals.
  const found = visibleCases(c).reverse().filter(found =>
    tabOf(found) === returnedOrderStat && (!type || found.kind === type) && found.caseNum.includes(keyword.trim().toUpperCase()))
  const page = pageOf(found, query)
  return ok({ ...page, records: page.records.map(found => afterSalesRecord(c.get('world'), found)) })
})

afterSales.post('/lht/order/getByReturnedOrderIdLht', async (c) => {
  const { returnedOrderId } = await bodyOf<{ returnedOrderId: string }>(c)
  return ok(afterSalesDetail(c.get('world'), caseOf(c, returnedOrderId)))
})

afterSales.post('/lht/order/changeOrderStatusLht', async (c) => {
  const { returnedOrderId, returnedOrderStat, returnReason = '', ...decision } = await bodyOf<ReviewVo>(c)
  const found = caseOf(c, returnedOrderId)
  // The client sends the state the case should reach, and the kind decides what that means:
  // WAIT_STOCK_IN approves a return, WAIT_REFUND anything else. WAIT_REFUND sent for a return
  // therefore matches no branch and is refused.
  if (returnedOrderStat === (found.kind === 'RETURNED' ? 'WAIT_STOCK_IN' : 'WAIT_REFUND')) {
    approve(c.get('world'), found, {
      quantities: decision.refundCheckApprovedQuantityList,
      freight: decision.refundFreightAmount,
    })
  }
  else if (returnedOrderStat === (found.kind === 'RETURNED' ? 'REFUSE' : 'SALESMAN_APPROVE_FAILURE')) {
    reject(found, returnReason)
  }
  else {
    refuse('1', '审核结果不正确')
  }
  return ok()
})

afterSales.get('/refundOrder/cancelRefundOrder', (c) => {
  revoke(c.get('world'), caseOf(c, c.req.query('refundOrderId')))
  return ok()
})

/** Also for a return whose refund failed. */
afterSales.get('/refundOrder/initiateRefundAgain', (c) => {
  restart(caseOf(c, c.req.query('refundOrderId')))
  return ok()
})

afterSales.get('/orderItem/getInvalidOrderItemList', c => ok(refundableOrder(c.get('world'), visibleOrder(c, c.req.query('orderId')))))

afterSales.post('/refundOrder/findOrderItemIsSend', async (c) => {
  const { orderId, orderItemQuantityList = [] } = await bodyOf<RefundCheck>(c)
  return ok(refundObjections(c.get('world'), visibleOrder(c, orderId), orderItemQuantityList))
})

afterSales.post('/refundOrder/buyersSaveRefundOrder', async (c) => {
  const application = await bodyOf<RefundOrderSaveVo>(c)
  applyForRefund(c.get('world'), visibleOrder(c, application.orderId), application)
  return ok()
})

/**
 * The place in this list makes the code: the first label becomes REASON_1, the fifth REASON_5. A
 * label put in between would shift the codes after it.
 */
const reasons = ['不想要了', '商品信息拍错', '长时间未发货', '商品缺货', '协商一致退款']

afterSales.get('/complaint/getComplaintTypeList', c => ok({
  oneLevelList: c.req.query('type') === 'SERVICE_REASON'
    ? [
        ...reasons.map((dictLabel, index): RefundReason => ({ dictLabel, dictValue: `REASON_${index + 1}` })),
        { dictLabel: '其他', dictValue: 'OTHER' },
      ]
    : [],
}))
