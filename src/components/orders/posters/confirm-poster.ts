/*
 * Draws the poster with which a customer confirms an order by scanning a code. makeConfirmPoster
 * first waits for the background and the row of goods, then paints everything in one synchronous
 * pass at fixed coordinates. The texts that depend on the order's goods and deadline come from
 * confirmTexts.
 */
import type { SharedOrder } from '../operations/order-rules'
import type { Pen } from '@/components/posters/drawing'
import { drawBox, drawPicture, drawText } from '@/components/posters/drawing'
import { makePoster } from '@/components/posters/make-poster'
import { drawQrCode } from '@/components/posters/qr-code'
import { getTime } from '@/core/util/dates'
import { priceText } from '@/core/util/money'
import { written } from '@/core/util/text'
import { loadPicture } from '@/platform/files/picture'
import { settings } from '@/settings'
import { goodsRow } from './poster-goods'

export const ground = `${settings.newimgBaseUrl}share/lht-confirm-share.png`

/** Orders that are paid online through the other channel are confirmed in the mini program. */
export const isConfirmedByLink = ({ merchantPayWay, paymentWayCode }: SharedOrder) =>
  merchantPayWay === 'SKT_PAY' || paymentWayCode !== 'CASH'

export const confirmTexts = {
  // Kinds are the entries of the list, pieces the sum of their `num`: two entries with 2 and 3
  // give 共2种商品,5件.
  count: ({ productVoList }: SharedOrder) =>
    written`共${productVoList.length}种商品,${productVoList.reduce((sum, { num }) => sum + num, 0)}件`,
  scan: '用微信扫码或长按识别进入确认页面',
  /** Nothing for an order without a deadline. */
  expiry: ({ paymentTime }: SharedOrder) => paymentTime ? `二维码将在${getTime('yyyy-MM-dd HH:mm', paymentTime)}后失效` : '',
}

const width = 300
const height = 425

function rule(pen: Pen, y: number) {
  pen.lineWidth = 0.5
  pen.strokeStyle = '#EDEDED'
  pen.beginPath()
  pen.moveTo(26.5, y)
  pen.lineTo(274, y)
  pen.stroke()
}

export async function makeConfirmPoster(order: SharedOrder, link: string): Promise<Blob> {
  // Both are loaded side by side and must be there before the drawing starts, as the callback
  // below cannot wait. If either fails, the whole poster is rejected.
  const [background, drawGoods] = await Promise.all([
    loadPicture(ground),
    goodsRow(order.productVoList, { count: 3, left: 38, step: 78, size: 68, width, y: [125, 210, 228] }),
  ])
  return makePoster({ width, height }, (pen) => {
    // Later drawing covers earlier, so the background comes first and each white box before what
    // stands on it.
    drawPicture(pen, background, { x: 0, y: 0, width, height })
    drawBox(pen, { x: 26.5, y: 53, width: 247, height: 247, radius: 8 }, { fill: '#ffffff' })
    drawText(pen, order.buyersNm, { x: 37, y: 84, size: 14, weight: 600, colour: '#333333', width: 226 })
    drawText(pen, written`下单时间：${order.createDate}`, { x: 37, y: 105, size: 12, colour: '#999999' })
    rule(pen, 115)
    drawGoods(pen)
    rule(pen, 241)
    drawText(pen, confirmTexts.count(order), { x: 37, y: 263, size: 12, colour: '#666666' })
    // Right-aligned texts end at 300 - 37 = 263, which mirrors the left margin of 37.
    const right = { x: width - 37, align: 'right' as const }
    drawText(pen, '订单金额', { ...right, y: 263, size: 12, colour: '#666666' })
    drawText(pen, priceText(order.orderTotalAmount), { ...right, y: 283, size: 16, colour: '#333333' })
    drawBox(pen, { x: 216, y: 310, width: 75, height: 75, radius: 8 }, { fill: '#ffffff' })
    // The code of 61 sits in the middle of its box of 75, with 7 left on each side (216 + 7 = 223,
    // 310 + 7 = 317); this white rim sets it off from the background.
    pen.drawImage(drawQrCode(link, 300), 223, 317, 61, 61)
    // Starting at 9 with a width of 202, the text ends at 211, just short of the code's box at
    // 216.
    drawText(pen, confirmTexts.scan, { x: 9, y: 342, size: 12, weight: 500, colour: '#fff', width: 202 })
    drawText(pen, confirmTexts.expiry(order), { x: 9, y: 364, size: 12, colour: '#fff', width: 202 })
  })
}
