import type { Picture } from './picture.ts'
import { amber, theme, tint } from './colours.ts'
import { glyph } from './icon.ts'
import { picture } from './picture.ts'

/** What an empty list shows: a large pale icon in a quiet scene. */
export const scene = (name: string, colour = theme): Picture => picture(249, 197, () =>
  `<circle cx="124" cy="92" r="76" fill="${tint(colour, 0.93)}"/><ellipse cx="124" cy="172" rx="84" ry="9" fill="${tint(colour, 0.87)}"/>`
  + `<circle cx="46" cy="62" r="5" fill="${tint(colour, 0.75)}"/><circle cx="206" cy="112" r="7" fill="${tint(colour, 0.85)}"/><circle cx="196" cy="40" r="4" fill="${tint(amber, 0.4)}"/>`
  + `<path d="M34 118h12M40 112v12M213 70h10M218 65v10" stroke="${tint(colour, 0.7)}" stroke-width="2.5" stroke-linecap="round"/>`
  + glyph(`${name}-bold-duotone`, tint(colour, 0.35), 108, 70, 42))
