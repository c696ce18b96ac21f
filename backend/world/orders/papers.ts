/*
 * Gives out the addresses of invoices, delivery notes and drug reports, and writes the text of a
 * paper when its name comes back. A name is an id and a part joined by a hyphen, so the functions
 * that build addresses and `paperText`, which splits the name again, must agree on that form. The
 * papers are not stored: their text is put together from the world on each call.
 */
import type { DrugReportVo, InvoiceInfoVo, SellLpzReportVo } from '../../../src/records/orders/order-papers.ts'
import type { Order, SalesDocument } from './orders.ts'
import type { Parcel } from './parcels.ts'
import type { World } from '../world.ts'
import { sealed } from '../../passwords.ts'
import { documentAmount, extrasOf } from '../customers/dues.ts'
import { invoiceHead } from '../customers/invoice-heads.ts'
import { yuan } from '../money.ts'
import { lotsIn } from './lots.ts'
import { dateText, timeText } from '../time.ts'

export type PaperKind = 'invoices' | 'notes' | 'reports'

/** Works without a login, as a download does. */
const address = (kind: PaperKind, name: string, extension = '.pdf') => sealed(`/papers/${kind}/${name}${extension}`)

/** The first invoice says what kind of file it is, the second does not, the third is a picture. */
const invoiceExtensions = ['.pdf', '', '.png']

/**
 * The place in `salesDocuments`, counted from 1, is part of the name, so the list must keep its
 * order for old addresses to lead to the same invoice. The fourth invoice starts again with
 * `.pdf`.
 */
export const invoicesOf = (order: Order): InvoiceInfoVo[] =>
  order.salesDocuments.map((_, index) =>
    ({ invoiceUrl: address('invoices', `${order.orderId}-${index + 1}`, invoiceExtensions[index % 3]) }))

/**
 * Numbered like the invoices, but by the place in `parcels`.
 */
export const notesOf = (order: Order): SellLpzReportVo[] =>
  order.parcels.map((_, index) => ({ weburl: address('notes', `${order.orderId}-${index + 1}`) }))

/**
 * Gives nothing for an unknown product or an empty batch. It does not check that the product has
 * such a batch.
 */
export function reportOf({ goods }: World, productId: string, batch: string): DrugReportVo | undefined {
  const found = goods.get(productId)
  return found && batch ? { drugNm: found.drugNm, lotNo: batch, filePath: address('reports', `${productId}-${batch}`) } : undefined
}

/** The reports of everything that has been sent. */
export const reportsOf = (world: World, order: Order): DrugReportVo[] =>
  order.lines.flatMap(({ productId }, place) => {
    // Only parcels count, so a line of which nothing was sent gives no report.
    const batches = order.parcels.flatMap(parcel => lotsIn(world, order, place, parcel)).map(({ batch }) => batch)
    // One batch may travel in several parcels, and the set keeps its report from being listed
    // twice. The empty array lets `flatMap` drop a report that cannot be given.
    return [...new Set(batches)].flatMap(batch => reportOf(world, productId, batch) ?? [])
  })

/** What stands on the lines of a sales document or of a parcel. */
const goodsLines = (world: World, order: Order, paper: SalesDocument | Parcel) => order.lines.flatMap(({ productId, price }, place) => {
  // A line that is spread over two batches becomes two lines of text, each with its own quantity
  // and amount.
  const { drugNm, spec, unit, manufacturer } = world.goods.get(productId)!
  return lotsIn(world, order, place, paper).map(({ batch, quantity }) =>
    `${drugNm}　${spec}　${manufacturer}　批号 ${batch}　${quantity}${unit} × ${yuan(price)} = ${yuan(quantity * price)}`)
})

/** The text of a paper, its title first. */
export function paperText(world: World, kind: PaperKind, name: string): string[] | undefined {
  // `o10001-2` gives the order `o10001` and the part 2. For a report the two are the product's id
  // and the batch.
  const [id = '', part = ''] = name.split('-')
  if (kind === 'reports') {
    const product = world.goods.get(id)
    const lot = product?.lots.find(lot => lot.batch === part)
    // An unknown product has no paper, but an unknown batch only loses the line with its expiry
    // date.
    return product && [
      '药品检验报告',
      `品名：${product.drugNm}`,
      `规格：${product.spec}`,
      `生产厂家：${product.manufacturer}`,
      `批号：${part}`,
      ...(lot ? [`有效期至：${dateText(lot.expires)}`] : []),
      '检验结论：符合规定',
    ]
  }
  const order = world.orders.get(id)
  const customer = order && world.customers.get(order.buyersId)
  // Notes and invoices both need the order and its customer, while reports were answered above
  // without either.
  if (!order || !customer) return undefined
  if (kind === 'notes') {
    // Back from counting from 1 to the index. A part that is missing or not a number finds no
    // parcel, and so the paper is undefined.
    const parcel = order.parcels[Number(part) - 1]
    return parcel && [
      '随货同行单',
      `客户：${customer.buyersNm}`,
      `订单编号：${order.orderNum}`,
      `发货时间：${timeText(parcel.sent)}`,
      ...goodsLines(world, order, parcel),
    ]
  }
  // Whatever is neither a report nor a note is treated as an invoice.
  const document = order.salesDocuments[Number(part) - 1]
  const { rise, tfn, openBank, bankAccount } = invoiceHead(customer)
  return document && [
    '电子发票',
    `购买方：${rise}　税号：${tfn}`,
    `开户行及账号：${openBank} ${bankAccount}`,
    `销售单号：${document.number}　开票日期：${dateText(document.time)}`,
    ...goodsLines(world, order, document),
    ...extrasOf(order, document).map(({ name, amount }) => `${name}　${yuan(amount)}`),
    `价税合计：${yuan(documentAmount(order, document))}`,
  ]
}
