/*
 * Answers requests for pictures by looking up a record of the caller's world under the file name
 * and handing its texts to a drawing function. An unknown name ends in a 404, except in the zone,
 * where the name itself is the title. Customers' papers pass the seal check first. Licences,
 * receivers' papers and goods' papers can also be had as PDF; the other routes send SVG whatever
 * the extension says.
 */
import type { Context } from 'hono'
import { family } from '../caller.ts'
import { svg } from '../../pictures/drawing/picture.ts'
import { paperNames } from '../world/goods/goods-papers.ts'
import { pdf } from './pictures/pdf.ts'
import { bannerPicture, contentsPicture, goodsPicture, licencePicture } from './pictures/drawings.ts'
import { posters } from './pictures/posters.ts'
import { plainText } from '../world/promotions/activities.ts'
import { information } from '../world/people/information.ts'
import { promotions } from '../world/promotions/promotions.ts'
import { sealedOnly } from './sealed.ts'

/** Pictures of the data, drawn when they are asked for. */
export const pictures = family()

/**
 * Pictures may be cached for an hour. On sealed routes the middleware runs on after the handler
 * and replaces this header with no-store.
 */
const drawn = (c: Context, svg: string) => c.body(svg, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' })

/** "p1001" of "p1001.png" */
const nameOf = (c: Context) => (c.req.param('file') ?? '').replace(/\.\w+$/, '')

pictures.get('/goods/:file', (c) => {
  const product = c.get('world').goods.get(nameOf(c))
  return product ? drawn(c, goodsPicture(product.drugNm, product.manufacturer)) : c.notFound()
})

/**
 * The extension alone decides: ".pdf" wraps the drawing in a PDF, any other one gets the SVG.
 */
const drawnOrPdf = async (c: Context, paper: string) =>
  c.req.path.endsWith('.pdf') ? c.body(await pdf(paper), 200, { 'content-type': 'application/pdf' }) : drawn(c, paper)

pictures.get('/licences/:file', sealedOnly, (c) => {
  // A third part of the name stands for the purchase authorisation, whatever it says; without it
  // the second part must be the value of one of the customer's licences.
  const [buyersId = '', value, purchaser] = nameOf(c).split('-')
  const customer = c.get('world').customers.get(buyersId)
  const name = purchaser ? '采购委托书' : customer?.licences.find(licence => licence.value === value)?.name
  return customer && name ? drawnOrPdf(c, licencePicture(name, customer.buyersNm)) : c.notFound()
})

/** What proves that somebody may receive a customer's goods. */
pictures.get('/receivers/:file', sealedOnly, (c) => {
  // The customer's id is the part before the first dash, while the address is found by the whole
  // name.
  const [buyersId = ''] = nameOf(c).split('-')
  const customer = c.get('world').customers.get(buyersId)
  const address = customer?.addresses.find(address => address.buyersReceiverAddrId === nameOf(c))
  return customer && address ? drawnOrPdf(c, licencePicture('收货委托书', `${customer.buyersNm} ${address.receiverName}`)) : c.notFound()
})

pictures.get('/goods-contents/:file', (c) => {
  const product = c.get('world').goods.get(nameOf(c))
  return product ? drawn(c, contentsPicture(product.drugNm)) : c.notFound()
})

/** Papers of a product are pictures or, some of them, PDF files. */
pictures.get('/goods-papers/:file', (c) => {
  // Papers count from one: "p1001-2" is the second name of the list. A missing number becomes NaN,
  // finds nothing and ends in a 404.
  const [productId = '', number] = nameOf(c).split('-')
  const product = c.get('world').goods.get(productId)
  const name = product && paperNames(product)[Number(number) - 1]
  if (!name) return c.notFound()
  return drawnOrPdf(c, licencePicture(name, `${product.drugNm} ${product.manufacturer}`))
})

pictures.get('/banners/:file', (c) => {
  const activity = c.get('world').of(promotions).find(activity => activity.activityId === nameOf(c))
  return activity ? drawn(c, bannerPicture(activity.activityNm, plainText(activity))) : c.notFound()
})

pictures.get('/information/:file', (c) => {
  const entry = c.get('world').of(information).find(entry => entry.informationId === nameOf(c))
  return entry ? drawn(c, bannerPicture(entry.title, entry.subhead)) : c.notFound()
})

/** Of the cloud-procurement zone; their names say what is written on them. */
pictures.get('/zone/:file', c => drawn(c, bannerPicture(nameOf(c), '沐溪医药集团')))

// Posters count from one as well, so "1.svg" is the first of the list and "0.svg" is not found.
pictures.get('/posters/:file', (c) => {
  const poster = posters[Number(nameOf(c)) - 1]
  return poster ? drawn(c, svg(poster)) : c.notFound()
})
