import type { Picture } from './picture.ts'
import { theme, white } from './colours.ts'
import { shade } from './icon.ts'
import { picture } from './picture.ts'

/** 澜 and 禾: a sprout over the waves, in a square of 100 with its middle at 50, 50. */
const sprout = (colour: string) =>
  `<g fill="${colour}"><path d="M48 66C46 50 36 42 18 41c1 17 11 26 30 25Z"/><path d="M52 58c0-20 10-33 31-36 1 22-9 35-31 36Z"/></g>`
  + `<g fill="none" stroke="${colour}" stroke-width="5.5" stroke-linecap="round"><path d="M50 46v24"/>`
  + `<path d="M18 77q8-7 16 0t16 0 16 0 16 0"/><path d="M28 89q5.5-5 11 0t11 0 11 0 11 0" opacity=".6"/></g>`

/** The sprout in a larger field, `share` of its width. */
const within = (size: number, share: number, inside: string) => {
  const scale = size * share / 100
  const edge = (size - 100 * scale) / 2
  return `<g transform="translate(${edge} ${edge}) scale(${scale})">${inside}</g>`
}

/** Alone on nothing: where the system lays its own ground behind, or only takes the outline. */
export const emblem = (size: number, share: number): Picture => picture(size, size, () => within(size, share, sprout(white)))

/** White on the app's colour, to the edge or with soft corners. */
export const appIcon = (size: number, { share = 0.8, tile = 1 } = {}): Picture => picture(size, size, () => {
  const { define, paint } = shade(theme)
  const side = size * tile
  const edge = (size - side) / 2
  const corner = tile < 1 ? side * 0.23 : 0
  return `${define}<rect x="${edge}" y="${edge}" width="${side}" height="${side}" rx="${corner}" fill="${paint}"/>${within(size, share * tile, sprout(white))}`
})
