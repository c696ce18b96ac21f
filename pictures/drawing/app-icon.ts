import type { Picture } from './picture.ts'
import { theme, tint, white } from './colours.ts'
import { picture } from './picture.ts'

// The mark of this app, a wave of ripening grain on violet, in a square of 48.
const water = `<path d="M-24 32c8-7 16-7 24 0s16 7 24 0 16-7 24 0 16 7 24 0v40H-24Z" fill="${tint(theme, 0.4)}"/>`
const grain = `<path d="M24 36V12M24 20c-7 0-9-4-9-8 6 0 9 3 9 8ZM24 20c7 0 9-4 9-8-6 0-9 3-9 8ZM24 30c-7 0-9-4-9-8 6 0 9 3 9 8ZM24 30c7 0 9-4 9-8-6 0-9 3-9 8Z" fill="${white}" stroke="${white}" stroke-width="1.5" stroke-linejoin="round"/>`

/** The square in the middle of a larger field, `share` of its width. */
const inMiddle = (size: number, share: number, inside: string) =>
  `<g transform="translate(${size * (1 - share) / 2} ${size * (1 - share) / 2}) scale(${size * share / 48})">${inside}</g>`

/** With soft corners. */
export const logo = (size = 64, share = 1): Picture => picture(size, size, () => inMiddle(size, share, `<clipPath id="tile"><rect width="48" height="48" rx="12"/></clipPath><g clip-path="url(#tile)"><rect width="48" height="48" fill="${theme}"/>${water}${grain}</g>`))

/** To the edge of the field: phones cut icons to their own form. */
export const iconGround = (size: number, share = 1, over = ''): Picture => picture(size, size, () =>
  `<rect width="${size}" height="${size}" fill="${theme}"/>${inMiddle(size, share, water + over)}`)
export const icon = (size: number): Picture => iconGround(size, 1, grain)

/** The grain alone, also where the system takes only its outline. */
export const emblem = (size: number, share: number): Picture => picture(size, size, () => inMiddle(size, share, grain))
