import type { Picture } from './picture.ts'
import { accent, amber, theme, tint, white } from './colours.ts'
import { glyph, shade } from './icon.ts'
import { centred, letters } from './letters.ts'
import { picture } from './picture.ts'

/** The name of the customers' shop beside its mark. */
export const shopLogo = (): Picture => picture(90, 20, () =>
  `<rect width="20" height="20" rx="5" fill="${accent}"/>${glyph('bag-heart-bold', white, 14, 3, 3)}${letters('沐溪汇购', 15, '#5A4030', 25, 15.5)}`)

const bubbles = (width: number, height: number) =>
  `<g fill="${white}" opacity=".1"><circle cx="${width}" cy="20" r="${width * 0.35}"/><circle cx="0" cy="${height * 0.55}" r="${width * 0.3}"/><circle cx="${width * 0.9}" cy="${height}" r="${width * 0.4}"/></g>`

/** The ground on which the app draws an order or a product for sharing. */
export const ground = (width: number, height: number, title = ''): Picture => picture(width, height, () => {
  const { define, paint } = shade(theme, 0.25)
  return `${define}<rect width="${width}" height="${height}" fill="${paint}"/>${bubbles(width, height)}${title && centred(title, 18, white, width / 2, 34)}`
})

/** White below, where the text of the goods stands, and coloured behind the product's picture. */
export const goodsGround = (): Picture => picture(320, 500, () => {
  const { define, paint } = shade(theme, 0.4)
  return `${define}<rect width="320" height="500" fill="${white}"/><path d="M0 0h320v200q-160 60-320 0Z" fill="${paint}"/>${bubbles(320, 160)}`
})

/** The invitation to new customers; the white field is where the app puts the code for signing up. A preview shows a sample there. */
export const invitation = (preview: boolean): Picture => picture(400, 600, () => {
  const { define, paint } = shade(theme, 0.2)
  return `${define}<rect width="400" height="600" fill="${paint}"/>${bubbles(400, 600)}`
    + centred('沐溪汇购', 24, tint(theme, 0.75), 200, 66) + centred('药品采购上手机', 44, white, 200, 124)
    + `<rect x="82" y="146" width="236" height="34" rx="17" fill="${amber}"/>${centred('品种全・价格优・送货快', 18, white, 200, 169.5)}`
    + ['pills-3', 'tag-price', 'delivery'].map((name, place) =>
      `<rect x="${58 + place * 100}" y="214" width="84" height="84" rx="20" fill="${white}" opacity=".16"/>${glyph(`${name}-bold-duotone`, white, 52, 74 + place * 100, 230)}`).join('')
    + `<rect x="115" y="395" width="170" height="175" rx="10" fill="${white}"/>${preview ? glyph('qr-code-bold-duotone', theme, 130, 135, 417) : ''}`
})

/** The picture of a card sent into a chat, five wide and four high. */
export const chatCard = (title: string, name: string): Picture => picture(250, 200, () => {
  const { define, paint } = shade(theme, 0.3)
  return `${define}<rect width="250" height="200" fill="${paint}"/>${bubbles(250, 200)}${glyph(`${name}-bold-duotone`, white, 92, 79, 28)}${centred(title, 24, white, 125, 160)}`
})

/** Paper, coins and leaves for the upper right of the payment poster. */
export const payDecoration = (): Picture => picture(144, 116, () =>
  `<circle cx="100" cy="40" r="62" fill="${tint(accent, 0.85)}"/>${glyph('bill-list-bold-duotone', tint(accent, 0.3), 36, 84, 4)}`
  + `<circle cx="48" cy="78" r="13" fill="${amber}"/><circle cx="48" cy="78" r="9" fill="${tint(amber, 0.45)}"/><circle cx="28" cy="34" r="6" fill="${tint(amber, 0.4)}"/>`)

/** Stands where a code for the shop belongs: only the shop's operator can issue one that leads somewhere. */
export const codePlace = (name: string): Picture => picture(120, 120, () =>
  `<rect width="120" height="120" fill="${white}"/><path d="M8 28V8h20M92 8h20v20M112 92v20H92M28 112H8V92" fill="none" stroke="${accent}" stroke-width="5"/>${glyph(`${name}-bold-duotone`, accent, 72, 24, 24)}`)
