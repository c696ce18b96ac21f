import type { Picture } from './picture.ts'
import { deep, white } from './colours.ts'
import { glyph, shade } from './icon.ts'
import { centred, letters } from './letters.ts'
import { picture } from './picture.ts'

/** The strip over a product's activity price: its kind at the left, room for the countdown at the right. */
export const priceStrip = (text: string, name: string, colour: string): Picture => picture(375, 50, () => {
  const { define, paint } = shade(colour, 0.1)
  return `${define}<rect width="375" height="50" fill="${paint}"/><path d="M210 0h165v50H180Z" opacity=".08"/>${glyph(`${name}-bold`, white, 24, 14, 13)}${letters(text, 18, white, 44, 31.5)}`
})

/** The button at the edge of a product's page that leads down to its set offers. */
export const setOffers = (): Picture => picture(52, 60, () => {
  const { define, paint } = shade(deep.accent, 0.1)
  return `${define}<rect width="52" height="60" rx="10" fill="${paint}"/>${glyph('gift-bold-duotone', white, 28, 12, 4)}${centred('优惠', 11, white, 26, 43)}${centred('套餐', 11, white, 26, 55)}`
})
