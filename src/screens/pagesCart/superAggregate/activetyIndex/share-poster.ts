/*
 * Draws a poster for a zone of goods: a white card on a grey ground, with a heading, one row for
 * each shown product, the seller and, when goods are left over, a QR code. All pictures are loaded
 * first, then the drawing runs from top to bottom. Each helper gets the top of its own part and
 * places everything relative to it, so a change in row height or card height moves the parts
 * together.
 */
import type { Pen } from '@/components/posters/drawing'
import type { Seller } from '@/components/posters/seller'
import type { ProductVo } from '@/records/goods/goods'
import { drawBox, drawPicture, drawText } from '@/components/posters/drawing'
import { makePoster, sharpness } from '@/components/posters/make-poster'
import { drawQrCode } from '@/components/posters/qr-code'
import { getImg } from '@/core/util/pictures'
import { getGoodsName, written } from '@/core/util/text'
import { loadPicture } from '@/platform/files/picture'

export const logo = '/static/images/member/qvtm-new-logo.png'
/** More goods than these are behind the code. */
export const mostGoods = 5

const size = { width: 375, height: 667 }
const rowHeight = 80
const dark = { size: 12, colour: '#333333' }

/** Up to five goods of a zone and who sells them, with a code for the others. */
export async function makeZonePoster(goods: readonly ProductVo[], seller: Seller, link: string): Promise<Blob> {
  const shown = goods.slice(0, mostGoods)
  // The logo goes first and the pictures follow in the order of the goods; Promise.all keeps that
  // order, so pictures[place] belongs to shown[place].
  const [mark, ...pictures] = await Promise.all([loadPicture(logo), ...shown.map(({ picUrl }) => loadPicture(getImg(picUrl)))])
  // The 146 are 43 for the heading and 103 for the foot. Five goods make a card of 546, which
  // starts at 60.5 to sit in the middle of 667; with no goods the least height of 200 applies.
  const height = Math.max(200, 146 + rowHeight * shown.length)
  const top = (size.height - height) / 2

  return makePoster(size, (pen) => {
    drawBox(pen, { x: 0, y: 0, ...size }, { fill: '#f5f5f5' })
    drawBox(pen, { x: 10, y: top, width: 355, height, radius: 16 }, { fill: '#ffffff', line: '#d9d0ff' })
    drawPicture(pen, mark, { x: 67, y: top + 15, width: 18, height: 18 })
    drawText(pen, '发现多款超值好物，分享给你', { ...dark, x: 90, y: top + 30, size: 16 })
    shown.forEach((item, place) => drawGoods(pen, item, pictures[place], top + 43 + rowHeight * place))
    const foot = top + 43 + rowHeight * shown.length
    drawSeller(pen, seller, foot)
    // Exactly five goods need no code, as all of them are on the poster; it appears from the sixth
    // on.
    if (goods.length > mostGoods)
      drawCode(pen, link, foot)
  })
}

const classColours: Record<string, string> = { RX: '#7554fa', 甲OTC: '#e60012', 乙OTC: '#339900' }

/** Gives the room that the badge takes. */
function drawClass(pen: Pen, otcType: string, top: number): number {
  if (!otcType || otcType === '其他')
    return 0
  const colour = classColours[otcType] ?? '#fa8c16'
  drawText(pen, otcType, { x: 102, y: top + 19, size: 8, colour })
  // The box starts two units left of the text, so four more units leave the same margin on both
  // sides.
  const width = pen.measureText(otcType).width + 4
  drawBox(pen, { x: 100, y: top + 10, width, height: 12, radius: 3 }, { line: colour })
  // Six units part the badge from the name: a text 20 wide has a box of 24 and gives 30, so the
  // name starts at 130.
  return width + 6
}

function drawGoods(pen: Pen, goods: ProductVo, picture: HTMLImageElement | undefined, top: number) {
  const frame = { x: 20, y: top + 5, width: 72, height: 72, radius: 5 }
  if (picture) {
    drawPicture(pen, picture, frame)
  }
  else {
    drawBox(pen, frame, { fill: '#eeeeee' })
    drawText(pen, '商品图', { x: 56, y: top + 45, size: 12, colour: '#999999', align: 'center' })
  }
  const indent = drawClass(pen, goods.otcType, top)
  // The indent is taken off the width as well, so that the name still ends at 345 at the latest,
  // like the lines below it.
  drawText(pen, getGoodsName(goods), { ...dark, x: 100 + indent, y: top + 20, size: 14, width: 245 - indent })
  const soft = { x: 100, size: 11, colour: '#666666', width: 245 }
  drawText(pen, written`${goods.spec}/${goods.unit}`, { ...soft, y: top + 38 })
  drawText(pen, goods.manufacturer, { ...soft, y: top + 55 })
  drawText(pen, '联系销售员询价', { ...soft, y: top + 73, colour: '#f5222d' })
}

function drawSeller(pen: Pen, { company, name, phone }: Seller, top: number) {
  const label = '销售公司：'
  drawText(pen, label, { ...dark, x: 25, y: top + 27 })
  const left = 25 + pen.measureText(label).width
  // The company may take two lines, and the count moves what follows: the name stands at 50 below
  // the top after one line and at 75 after two, the phone 15 further down. At most 90 of the
  // foot's 103 are used.
  const lines = drawText(pen, company, { ...dark, weight: 700, x: left, y: top + 27, width: 200, lines: 2, lineHeight: 15 })
  drawText(pen, written`业务员：${name}`, { ...dark, x: 25, y: top + 25 + 25 * lines })
  drawText(pen, written`销售电话：${phone}`, { ...dark, x: 25, y: top + 40 + 25 * lines })
}

function drawCode(pen: Pen, link: string, top: number) {
  // The link is long, and so its code fine.
  const side = 76
  // The code is made with sharpness times as many pixels as the 76 units it fills, which keeps its
  // fine modules legible. Centred on 320, it spans 282 to 358, inside the card's edge at 365.
  drawPicture(pen, drawQrCode(link, side * sharpness), { x: 320 - side / 2, y: top, width: side, height: side })
  const caption = { ...dark, x: 320, size: 8, align: 'center' as const }
  drawText(pen, '识别二维码', { ...caption, y: top + 84 })
  drawText(pen, '查看更多好物', { ...caption, y: top + 94 })
}
