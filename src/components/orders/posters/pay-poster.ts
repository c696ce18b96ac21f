/*
 * Draws the poster with which an order is confirmed and paid: the goods, the sum, a payment code
 * and the notes below it. `makePayPoster` first loads the pictures side by side, among them the
 * code, and then draws in one pass that waits for nothing, later shapes lying over earlier ones.
 * Which key a `PayCode` has decides both how its picture is made and which footer goes with it.
 */
import type { SharedOrder } from '../operations/order-rules'
import { drawBox, drawPicture, drawText } from '@/components/posters/drawing'
import { makePoster } from '@/components/posters/make-poster'
import { drawQrCode } from '@/components/posters/qr-code'
import { priceText } from '@/core/util/money'
import { Failure } from '@/platform/failure'
import { loadPicture } from '@/platform/files/picture'
import { settings } from '@/settings'
import { goodsRow } from './poster-goods'

/** A ready picture of the code (PNG in Base64), or the text of a payment code that is good for one payment. */
export type PayCode = { picture: string } | { text: string, /** "yyyyMMddHHmmss". */ expires?: string }

export const shopLogo = `${settings.imgBaseUrl}images/logo.png`
export const decoration = '/static/images/qvtm-save-pic.png'

export const payTexts = {
  head: '扫码确认后沐溪汇购将自动为您生成订单，请先确认商品信息',
  more: '更多信息请登录沐溪汇购APP查看',
  scan: '扫码即可确认订单并支付',
  // Counts the lines of the order, not the pieces: two lines of three pieces each give "共2种商品".
  total: ({ orderTotalAmount, productVoList }: SharedOrder) => `合计金额：${priceText(orderTotalAmount)}（共${productVoList.length}种商品）`,
}

/**
 * "20240507093000" becomes "2024-05-07 09:30:00". A text that is not exactly fourteen digits does
 * not match and comes back as it was.
 */
const expiryText = (digits: string) => digits.replace(/^(\d{4})(\d{2})(\d{2})(\d{2})(\d{2})(\d{2})$/, '$1-$2-$3 $4:$5:$6')

export function footerOf(code: PayCode): string[] {
  if ('picture' in code)
    return ['按法规要求，支付时请使用对公账户或备案银行卡进行支付。']
  return [`注:二维码为一次性使用,扫码后${code.expires ? `或${expiryText(code.expires)}` : ''}失效。`, '失效后请联系业务员重新生成']
}

export async function codePicture(code: PayCode): Promise<HTMLImageElement | HTMLCanvasElement> {
  if ('text' in code)
    return drawQrCode(code.text, 300, await loadPicture('/static/images/member/qvtm-new-logo.png'))
  const picture = await loadPicture(`data:image/png;base64,${code.picture}`)
  // A poster without its code cannot be paid, so this failure passes through `Promise.all` and
  // ends `makePayPoster` before anything is drawn.
  if (!picture)
    throw new Failure('二维码生成失败')
  return picture
}

const width = 355
const height = 408

export async function makePayPoster(order: SharedOrder, code: PayCode): Promise<Blob> {
  const [logo, corner, qr, drawGoods] = await Promise.all([
    loadPicture(shopLogo),
    loadPicture(decoration),
    codePicture(code),
    goodsRow(order.productVoList, { count: 4, left: 27, step: 76, size: 67, width, y: [96, 178, 199] }),
  ])
  return makePoster({ width, height }, (pen) => {
    const ground = pen.createLinearGradient(0, 0, width, 0)
    ground.addColorStop(0, '#FFF4EA')
    ground.addColorStop(1, '#FFFDF8')
    pen.fillStyle = ground
    pen.fillRect(0, 0, width, height)
    drawPicture(pen, logo, { x: 10, y: 15, width: 90, height: 20 })
    drawPicture(pen, corner, { x: 211, y: 0, width: 144, height: 116 })
    drawText(pen, payTexts.head, { x: 10, y: 52, size: 12, colour: '#96847C', width: 335 })

    drawBox(pen, { x: 4, y: 62, width: 347, height: 303, radius: 10 }, { fill: '#ffffff', line: '#FFF5ED' })
    drawText(pen, order.buyersNm, { x: 14, y: 84, size: 14, weight: 500, colour: '#333333', width: 327 })
    drawGoods(pen)

    // The dashes belong to the pen's state and would mark later strokes too, so they are taken
    // back after this line. The two small circles then sit with their middles on the card's edges,
    // at 4 and 351, and on the line's height, 212, like the notches of a ticket.
    pen.setLineDash([5, 5])
    pen.strokeStyle = '#FFF5ED'
    pen.beginPath()
    pen.moveTo(10, 212)
    pen.lineTo(345, 212)
    pen.stroke()
    pen.setLineDash([])
    drawBox(pen, { x: -1, y: 207, width: 10, height: 10, radius: 5 }, { fill: '#FFF5ED' })
    drawBox(pen, { x: 346, y: 207, width: 10, height: 10, radius: 5 }, { fill: '#FFFDF8' })

    const centred = { x: width / 2, align: 'center' as const }
    drawText(pen, payTexts.total(order), { ...centred, y: 236, size: 14, weight: 500, colour: '#333333' })
    drawText(pen, payTexts.more, { ...centred, y: 252, size: 10, colour: '#999999' })
    // 143 + 69 / 2 is 177.5, the middle of the 355 wide poster, in line with the centred texts.
    pen.drawImage(qr, 143, 264, 69, 69)
    drawText(pen, payTexts.scan, { ...centred, y: 354, size: 12, colour: '#333333' })
    const footer = footerOf(code)
    // Two lines stand at 384 and 399; a single one stands between them at 394.
    footer.forEach((line, row) =>
      drawText(pen, line, { ...centred, y: footer.length > 1 ? 384 + row * 15 : 394, size: 11, colour: '#999999' }))
  })
}
