import type { Picture } from './picture.ts'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dark, theme, tint, white } from './colours.ts'
import { picture } from './picture.ts'

// The icons are the Solar Icon Set by 480 Design, licensed under CC BY 4.0.
let icons: Record<string, { body: string } | undefined> | undefined

function loadIcons() {
  // The set is several megabytes: read it when the first icon is drawn, not when Vite starts.
  const file = createRequire(import.meta.url).resolve('@iconify-json/solar/icons.json')
  return (JSON.parse(readFileSync(file, 'utf8')) as { icons: NonNullable<typeof icons> }).icons
}

/** An icon as a piece of a larger drawing, its upper left corner at x, y. */
export function glyph(name: string, colour: string, size: number, x = 0, y = 0): string {
  icons ??= loadIcons()
  const icon = icons[name]
  if (!icon)
    throw new Error(`The icon set has no "${name}"`)
  return `<g transform="translate(${x} ${y}) scale(${size / 24})">${icon.body.replaceAll('currentColor', colour)}</g>`
}

const plain = (style: string) => (name: string, colour = theme): Picture =>
  picture(48, 48, () => glyph(`${name}-${style}`, colour, 48))

/** Outlined, for what is not chosen and for quiet marks. */
export const line = (name: string, colour = dark): Picture => plain('linear')(name, colour)
/** Filled, for what is chosen and for marks that must be seen when small. */
export const bold = plain('bold')
/** Filled in two strengths of one colour, for tools and entries without a background of their own. */
export const duo = plain('bold-duotone')

let gradients = 0

/** A gradient from a lighter tone to the colour, as a definition and the paint that refers to it. */
export function shade(colour: string, lighter = 0.3): { define: string, paint: string } {
  const id = `shade${++gradients}`
  return {
    define: `<defs><linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${tint(colour, lighter)}"/><stop offset="1" stop-color="${colour}"/></linearGradient></defs>`,
    paint: `url(#${id})`,
  }
}

const onShade = (corner: number) => (name: string, colour = theme): Picture => picture(48, 48, () => {
  const { define, paint } = shade(colour)
  return `${define}<rect x="1" y="1" width="46" height="46" rx="${corner}" fill="${paint}"/>${glyph(`${name}-bold-duotone`, white, 28, 10, 10)}`
})

/** White on a coloured square with soft corners: the tools of the home page. */
export const tile = onShade(15)
/** White on a coloured disc: states, messages and ways to pay. */
export const disc = onShade(23)

/** A round white button with a soft shadow that floats over a page. */
export const floating = (name: string, colour = theme): Picture => picture(56, 56, () =>
  [4, 3, 2, 1].map(edge => `<circle cx="28" cy="29" r="${23 + edge}" fill="#28204a" opacity=".03"/>`).join('')
  + `<circle cx="28" cy="28" r="23" fill="${white}"/>${glyph(`${name}-bold-duotone`, colour, 28, 14, 14)}`)
