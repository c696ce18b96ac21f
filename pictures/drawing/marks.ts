import type { Picture } from './picture.ts'
import { accent, blue, deep, pale, red, theme, tint, white } from './colours.ts'
import { glyph, shade } from './icon.ts'
import { centred, letters } from './letters.ts'
import { picture } from './picture.ts'

/** A rubber stamp, a little askew. */
export const stamp = (text: string, colour: string): Picture => picture(64, 64, () =>
  `<g transform="rotate(-18 32 32)" opacity=".85"><circle cx="32" cy="32" r="29" fill="none" stroke="${colour}" stroke-width="2"/>`
  + `<circle cx="32" cy="32" r="25" fill="none" stroke="${colour}" stroke-dasharray="2 2"/>`
  + `<rect x="2" y="22" width="60" height="20" rx="3" fill="${white}"/><rect x="3" y="23" width="58" height="18" rx="2" fill="none" stroke="${colour}" stroke-width="1.5"/>`
  + `${centred(text, 15, colour, 32, 37.5)}</g>`)

/** A coloured slip for the upper left corner of a card. */
export const corner = (text: string, colour: string): Picture => picture(60, 22, () =>
  `<path d="M8 0H60V10A12 12 0 0 1 48 22H0V8A8 8 0 0 1 8 0Z" fill="${colour}"/>${centred(text, 12, white, 30.5, 15.3)}`)

/** A short word in a soft frame of its colour, beside a line of text. */
export const badge = (text: string, colour: string): Picture => {
  const width = [...text].length * 11 + 10
  return picture(width, 18, () =>
    `<rect x=".5" y=".5" width="${width - 1}" height="17" rx="4" fill="${tint(colour, 0.9)}" stroke="${tint(colour, 0.45)}"/>${letters(text, 11, colour, 5, 13)}`)
}

/** One or two white characters on a filled square, like 省. */
export const seal = (text: string, colour: string): Picture => {
  const width = [...text].length * 12 + 8
  return picture(width, 20, () => `<rect width="${width}" height="20" rx="5" fill="${colour}"/>${letters(text, 12, white, 4, 14.5)}`)
}

/** A word alone, as a heading. */
export const heading = (text: string, size: number, colour: string): Picture =>
  picture([...text].length * size, size * 1.25, () => letters(text, size, colour, 0, size))

/** An open ring that a page may spin. */
export const spinner = (colour = theme): Picture => picture(48, 48, () =>
  `<circle cx="24" cy="24" r="18" fill="none" stroke="${tint(colour, 0.8)}" stroke-width="5"/><path d="M24 6a18 18 0 0 1 18 18" fill="none" stroke="${colour}" stroke-width="5" stroke-linecap="round"/>`)

/** The slanted stripes of an air-mail letter, above or below an address. */
export const stripes = (height: number): Picture => picture(343, height, () =>
  Array.from({ length: 22 }, (_, stripe) => `<path d="M${stripe * 16 + 4} 0h9l-4 ${height}h-9Z" fill="${stripe % 2 ? tint(blue, 0.35) : tint(red, 0.35)}"/>`).join(''))

export const dot = (filled: boolean): Picture => picture(24, 24, () => filled
  ? `<circle cx="12" cy="12" r="11" fill="${tint(theme, 0.75)}"/><circle cx="12" cy="12" r="6" fill="${theme}"/>`
  : `<circle cx="12" cy="12" r="6" fill="${pale}"/>`)

/** The entry into the cloud-procurement zone in the tab bar; it stands there without a text of its own. */
export const zoneEntry = (): Picture => picture(50, 50, () => {
  const { define, paint } = shade(accent, 0.35)
  return `${define}<circle cx="25" cy="18" r="17" fill="${tint(accent, 0.8)}"/><circle cx="25" cy="18" r="15" fill="${paint}"/>${glyph('garage-bold', white, 18, 16, 8.5)}${centred('蓝仓', 11, deep.accent, 25, 47)}`
})
