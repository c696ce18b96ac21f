import type { Picture } from './picture.ts'
import { amber, pale, theme, tint, white } from './colours.ts'
import { glyph, shade } from './icon.ts'
import { picture } from './picture.ts'

/** The background of a card or page head that carries white text: circles and an icon at the right hardly show, and are no lighter. */
export const backdrop = (width: number, height: number, colour: string, name?: string, corner = 0): Picture =>
  picture(width, height, () => {
    const { define, paint } = shade(colour, 0.1)
    const mark = Math.min(height * 0.8, 110)
    return `${define}<clipPath id="card"><rect width="${width}" height="${height}" rx="${corner}"/></clipPath><g clip-path="url(#card)">`
      + `<rect width="${width}" height="${height}" fill="${paint}"/>`
      + `<g opacity=".08"><circle cx="${width * 0.92}" cy="${height * 0.1}" r="${height * 0.62}"/><circle cx="${width * 0.7}" cy="${height * 1.15}" r="${height * 0.5}"/></g>`
      + (name ? `<g opacity=".15">${glyph(`${name}-bold-duotone`, '#000', mark, width - mark - 10, (height - mark) / 2)}</g>` : '')
      + '</g>'
  })

/** A pale card that carries dark text, with its icon at the lower right. */
export const paleCard = (colour: string, name: string): Picture => picture(168, 100, () => {
  const { define, paint } = shade(tint(colour, 0.8), 0.6)
  return `${define}<rect width="168" height="100" rx="8" fill="${paint}"/>${glyph(`${name}-bold-duotone`, tint(colour, 0.45), 46, 114, 48)}`
})

/** The coloured left end of a coupon, with teeth towards the rest; the amount stands on it. */
export const couponStub = (colour: string): Picture => picture(110, 90, () => {
  const { define, paint } = shade(colour, 0.1)
  const teeth = Array.from({ length: 9 }, (_, tooth) => `<circle cx="110" cy="${5 + tooth * 10}" r="3.2"/>`).join('')
  return `${define}<mask id="teeth"><rect width="110" height="90" rx="8" fill="#fff"/><rect x="90" width="20" height="90" fill="#fff"/><g fill="#000">${teeth}</g></mask>`
    + `<rect width="110" height="90" fill="${paint}" mask="url(#teeth)"/><circle cx="8" cy="84" r="30" fill="${white}" opacity=".12"/>`
})

/** Beside the words on the sales figures' card. */
export const phoneWithChart = (): Picture => picture(84, 84, () =>
  `<g transform="rotate(10 42 42)"><rect x="18" y="4" width="46" height="78" rx="8" fill="#3B2D8C"/><rect x="21" y="7" width="40" height="72" rx="6" fill="${white}"/><rect x="26" y="14" width="20" height="4" rx="2" fill="${pale}"/><rect x="26" y="22" width="30" height="18" rx="3" fill="${tint(theme, 0.8)}"/>`
  + `<path d="M29 36l7-6 6 4 10-9" fill="none" stroke="${theme}" stroke-width="2"/><g fill="${amber}"><rect x="27" y="60" width="6" height="12"/><rect x="36" y="53" width="6" height="19"/><rect x="45" y="46" width="6" height="26"/></g></g>`)
