import type { Picture } from './picture.ts'
import { white } from './colours.ts'
import { glyph, shade } from './icon.ts'
import { picture } from './picture.ts'

/** A pin on a map; its point is the place. */
export const pin = (colour: string, name?: string): Picture => picture(40, 54, () => {
  const { define, paint } = shade(colour)
  return `${define}<ellipse cx="20" cy="51" rx="7" ry="2.5" opacity=".18"/><path d="M20 51C14 41 2 33 2 20a18 18 0 0 1 36 0c0 13-12 21-18 31Z" fill="${paint}" stroke="${white}" stroke-width="2"/>`
    + (name ? glyph(`${name}-bold`, white, 22, 9, 8.5) : `<circle cx="20" cy="20" r="7" fill="${white}"/>`)
})

/** The same within a square, for markers the map draws as wide as high. */
export const squarePin = (colour: string, name?: string): Picture =>
  picture(54, 54, () => `<g transform="translate(7)">${pin(colour, name).draw()}</g>`)
