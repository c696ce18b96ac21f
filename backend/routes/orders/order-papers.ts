/*
 * Hands out invoices, delivery notes and drug reports, found either by order or by the number of a
 * sales document. Calls with an order id go through `visibleOrder`; the lookup by document number
 * searches the orders of the caller's customers instead.
 */
import { ok } from '../../answer.ts'
import { bodyOf, family, ownCustomers } from '../../caller.ts'
import { invoicesOf, notesOf, reportOf, reportsOf } from '../../world/orders/papers.ts'
import { visibleOrder } from './order-views.ts'

/** The papers that come with an order, or with a sales document. */
export const orderPapers = family()

orderPapers.get('/invoiceInfo/invoiceList', c => ok(invoicesOf(visibleOrder(c, c.req.query('orderId')))))

orderPapers.get('/lht/order/getSellLpzReportData', c => ok(notesOf(visibleOrder(c, c.req.query('orderId')))))

orderPapers.get('/order/downloadDrugReport', c => ok(reportsOf(c.get('world'), visibleOrder(c, c.req.query('orderId')))))

orderPapers.post('/lht/order/downloadDrugReportOfflineOrder', async (c) => {
  const { drugReportOrderIns = [] } = await bodyOf<{ drugReportOrderIns: { productCode: string, batchNumber: string }[] }>(c)
  const world = c.get('world')
  const range = [...world.goods.values()]
  // Unknown goods and batches without a report add nothing, because `flatMap` dissolves the empty
  // list. Asking for three with one unknown product gives at most two reports.
  return ok(drugReportOrderIns.flatMap(({ productCode, batchNumber }) => {
    const product = range.find(product => product.productCode === productCode)
    return product ? reportOf(world, product.productId, batchNumber) ?? [] : []
  }))
})

/** The order of the caller's customers to which a sales document belongs. */
orderPapers.get('/lht/order/:paper{getSellLpzReportDataOfflineOrder|getInvoiceOfflineOrder}', (c) => {
  const orderNo = c.req.query('orderNo')
  const customers = new Set(ownCustomers(c).map(customer => customer.buyersId))
  // The number belongs to a document within the order, not to the order itself, so the documents
  // of each order are searched.
  const order = [...c.get('world').orders.values()]
    .find(order => customers.has(order.buyersId) && order.salesDocuments.some(document => document.number === orderNo))
  // An unknown number and another salesman's customer both give an empty list, not a refusal.
  if (!order) return ok([])
  const addresses = c.req.param('paper') === 'getInvoiceOfflineOrder'
    ? invoicesOf(order).map(invoice => invoice.invoiceUrl)
    : notesOf(order).map(note => note.weburl)
  // All addresses go into one entry, joined by semicolons; without addresses there is no entry at
  // all.
  return ok(addresses.length ? [{ weburl: addresses.join(';') }] : [])
})
