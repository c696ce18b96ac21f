/*
 * Draws a product poster of 320 by 465: the picture on top, then name, specification, manufacturer
 * and price, and below the cut the promoter's name and phone number. Both pictures are loaded
 * before makePoster is called, so its callback can draw straight through without waiting.
 */
import type { ProductPopularizeDetail } from '@/records/promoters/promoted-goods'
import type { Seller } from '../posters/seller'
import { priceText } from '@/core/util/money'
import { getImg } from '@/core/util/pictures'
import { written } from '@/core/util/text'
import { loadPicture } from '@/platform/files/picture'
import { containedIn, drawPicture, drawText } from '../posters/drawing'
import { drawCut, drawName } from '../posters/goods/goods-poster'
import { makePoster } from '../posters/make-poster'

export const sellerPicture = '/static/icons/icon-customer-header.png'

/**
 * A missing fact keeps its place as '-': spec '10片' and unit '盒' without a dosage form give
 * '10片｜盒｜-'.
 */
export const specLine = ({ spec, unit, dosageForm }: ProductPopularizeDetail['productVo'], between = '｜') =>
  [spec, unit, dosageForm].map(fact => fact || '-').join(between)

/** A product with its price and the promoter whom customers call to order it. */
export async function makePromoterPoster(
  { productVo, productPopularizeVo }: ProductPopularizeDetail,
  { name, phone }: Seller,
): Promise<Blob> {
  // The two loads run side by side; if either is rejected, so is the whole call, and no poster is
  // made.
  const [picture, header] = await Promise.all([loadPicture(getImg(productVo.imgArray?.[0]), getImg()), loadPicture(sellerPicture)])
  return makePoster({ width: 320, height: 465 }, (pen) => {
    const frame = { x: 0, y: 0, width: 320, height: 280 }
    drawPicture(pen, picture, containedIn(frame, picture))
    drawName(pen, productVo, productVo.otcType ? 290 : 310)
    drawText(pen, specLine(productVo, '|'), { x: 20, y: 348, size: 10, colour: '#666666', width: 280 })
    drawText(pen, productVo.manufacturer, { x: 20, y: 363, size: 10, colour: '#333333', width: 280 })
    drawText(pen, '终端采购价', { x: 20, y: 388, size: 12, colour: '#FF5100' })
    drawText(pen, priceText(productPopularizeVo.purchasePrice, { sign: '￥' }), { x: 90, y: 390, size: 19, colour: '#FF5100' })
    drawCut(pen, 402)
    drawPicture(pen, header, { x: 20, y: 410, width: 43, height: 43 })
    // From x 70, a width of 230 ends at 300, the same right edge as the lines above with 20 + 280.
    drawText(pen, name, { x: 70, y: 425, size: 12, colour: '#666666', width: 230 })
    drawText(pen, written`报单电话：${phone}`, { x: 70, y: 448, size: 12, colour: '#666666' })
  })
}
