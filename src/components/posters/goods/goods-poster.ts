/*
 * Makes a product's share poster, 320 units wide. All pictures are loaded first and side by side;
 * the drawing then runs in one go, and its order matters because later shapes cover earlier ones:
 * background, texts, codes, and the framed product picture last. A company name that needs a
 * second line moves the seller's other lines and the codes down by the same amount.
 */
import type { Pen } from '../drawing'
import type { Seller } from '../seller'
import type { ProductVo } from '@/records/goods/goods'
import type { ProductDetail } from '@/records/goods/goods-detail'
import { getShareData } from '@/api/app/sharing'
import { getImg } from '@/core/util/pictures'
import { written } from '@/core/util/text'
import { loadPicture } from '@/platform/files/picture'
import { settings } from '@/settings'
import { containedIn, drawBox, drawPicture, drawText } from '../drawing'
import { makePoster } from '../make-poster'

export type SharedGoods = Pick<ProductVo & ProductDetail, 'drugNm' | 'spec' | 'unit' | 'manufacturer'>
  /** The id is needed where customers are led to the shop. */
  & Partial<Pick<ProductVo & ProductDetail, 'productId' | 'otcType' | 'isConcludingSpecialDrugs' | 'imgArray'>>

/** The product's page in the customers' mini program. */
export const shopPage = 'pagesCart/goodsDetail/goodsDetails'
export const appCode = `${settings.imgBaseUrl}qvtm-app-code.png`
const ground = `${settings.newimgBaseUrl}share/goods-share.png`

/**
 * Throws when the code can't be loaded as a picture, which makes the whole poster fail instead of
 * leaving a gap where the code belongs.
 */
async function shopCode(productId = '') {
  const { data } = await getShareData(shopPage, `productId=${productId}`)
  const code = await loadPicture(`data:image/png;base64,${data.miniProgramCode}`)
  if (!code)
    throw new Error('The code is no picture')
  return code
}

/** With `withShop`, codes lead customers to the goods in the shop. Without them there is no poster. */
export async function makeGoodsPoster(goods: SharedGoods, seller: Seller, withShop: boolean): Promise<Blob> {
  const height = withShop ? 500 : 490
  // `codes` is empty without the shop. With it, the product's code comes first and the app's
  // second, the order in which `drawCodes` pairs them with its captions.
  const [background, picture, ...codes] = await Promise.all([
    loadPicture(ground),
    loadPicture(getImg(goods.imgArray?.[0]), getImg()),
    ...withShop ? [shopCode(goods.productId), loadPicture(appCode)] : [],
  ])
  return makePoster({ width: 320, height }, (pen) => {
    drawPicture(pen, background, { x: 0, y: 0, width: 320, height })
    drawGoods(pen, goods, withShop)
    const shift = drawSeller(pen, seller)
    if (withShop)
      drawCodes(pen, codes, shift)
    const frame = { x: 20, y: 20, width: 280, height: 280 }
    // The shadow stays set on the pen for whatever is drawn next, so it is switched on only for
    // the white frame and its blur goes back to 0 before the picture.
    pen.shadowColor = '#999999'
    pen.shadowBlur = 10
    drawBox(pen, frame, { fill: '#ffffff' })
    pen.shadowBlur = 0
    // A picture of 800 by 400 is scaled by 0.35 to 280 by 140 and sits at y 90, in the middle of
    // the frame.
    drawPicture(pen, picture, containedIn(frame, picture))
  })
}

/** Ends before the hint at the right. */
const grey = { size: 10, colour: '#666666', width: 205 }
const dark = { size: 10, colour: '#333333' }

/** The product's name behind its prescription type, cut where it would reach beyond `end`. */
export function drawName(pen: Pen, { otcType, drugNm }: Pick<SharedGoods, 'otcType' | 'drugNm'>, end: number) {
  let left = 20
  if (otcType) {
    drawText(pen, otcType, { x: 24, y: 329, size: 12, colour: '#7554FA' })
    // Measures with the 12px font that `drawText` has just set, so it has to follow that call. A
    // type 24 wide gets a box of 34, and the name starts at 20 + 34 + 8 = 62.
    const width = pen.measureText(otcType).width + 10
    drawBox(pen, { x: 20, y: 317, width, height: 14, radius: 2 }, { line: '#7554FA' })
    left += width + 8
  }
  drawText(pen, drugNm, { x: left, y: 330, size: 14, colour: '#333333', width: end - left })
}

/** The dashed line across the poster. */
export function drawCut(pen: Pen, y: number) {
  pen.setLineDash([4, 4])
  pen.strokeStyle = '#979797'
  pen.beginPath()
  pen.moveTo(20, y)
  pen.lineTo(300, y)
  pen.stroke()
  // Dashes also stay on the pen; without this, later outlines would be dashed too.
  pen.setLineDash([])
}

function drawGoods(pen: Pen, goods: SharedGoods, withShop: boolean) {
  const { spec, unit, manufacturer } = goods
  drawName(pen, goods, 310)
  drawText(pen, written`${spec}|${unit}`, { ...grey, x: 20, y: 348 })
  drawText(pen, manufacturer, { ...grey, x: 20, y: 365 })

  const hint = { x: 305, size: 11, colour: '#ff0000', align: 'right' as const }
  drawText(pen, withShop ? '*登录沐溪汇购' : '*联系销售询价', { ...hint, y: 345 })
  if (withShop)
    drawText(pen, '查看专属价格', { ...hint, y: 358 })
}

/** Gives how far a long company name moves the rest down. */
function drawSeller(pen: Pen, { company, name, phone }: Seller): number {
  drawCut(pen, 375)
  const lines = drawText(pen, written`*销售公司：${company}`, { ...dark, x: 20, y: 395, width: 280, lines: 2, lineHeight: 15 })
  // One line gives 0, two give 15.
  const shift = (lines - 1) * 15
  drawText(pen, written`业务员：${name}`, { ...dark, x: 20, y: 420 + shift })
  drawText(pen, written`销售电话：${phone}`, { ...dark, x: 20, y: 440 + shift })
  return shift
}

function drawCodes(pen: Pen, codes: (HTMLImageElement | undefined)[], shift: number) {
  const captions = [['在小程序中', '查看商品'], ['扫码下载', '沐溪汇购APP']]
  captions.forEach((lines, place) => {
    // The codes stand at 175 and 245, each 55 wide, so the second ends at 300 like the dashed
    // line. With a shift of 15 the lowest caption is written at 494, still within the height of
    // 500.
    const x = 175 + place * 70
    drawPicture(pen, codes[place], { x, y: 400 + shift, width: 55, height: 55 })
    lines.forEach((line, row) => drawText(pen, line, { ...dark, x: x + 27.5, y: 467 + shift + row * 12, align: 'center' }))
  })
}
