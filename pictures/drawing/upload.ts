/*
 * Draws the places where a user puts a picture: either side of an identity card, or a camera for
 * anything else. All share one dashed frame of 160 by 104, and the functions differ only in the
 * SVG text they hand to it.
 */
import type { Picture } from './picture.ts'
import { blue, red, theme, tint, white } from './colours.ts'
import { glyph } from './icon.ts'
import { picture } from './picture.ts'

/** The place where a picture is to be put, with what belongs there. */
const frame = (inside: string): Picture => picture(160, 104, () =>
  `<rect x="1" y="1" width="158" height="102" rx="8" fill="${tint(theme, 0.96)}" stroke="${tint(theme, 0.6)}" stroke-width="1.5" stroke-dasharray="5 4"/>${inside}`)

/**
 * Centred on 80, 52, the middle of the frame.
 */
const plus = `<circle cx="80" cy="52" r="17" fill="${theme}"/><path d="M80 44v16M72 52h16" stroke="${white}" stroke-width="2.5" stroke-linecap="round"/>`
/**
 * Shapes without a fill of their own take the group's pale blue; the plus comes last and so covers
 * whatever lies beneath it.
 */
const card = (inside: string) => `<rect x="18" y="14" width="124" height="76" rx="6" fill="${white}" stroke="${tint(blue, 0.6)}"/><g fill="${tint(blue, 0.7)}">${inside}</g>${plus}`

export const idCardFront = (): Picture => frame(card('<rect x="28" y="26" width="38" height="6" rx="3"/><rect x="28" y="40" width="28" height="6" rx="3"/><rect x="28" y="74" width="80" height="6" rx="3"/><circle cx="118" cy="36" r="9"/><path d="M102 64c0-20 32-20 32 0Z"/>'))
/**
 * The emblem's circle and star carry their own fill, which overrides the group's blue.
 */
export const idCardBack = (): Picture => frame(card(`<circle cx="40" cy="36" r="12" fill="${tint(red, 0.6)}"/><path d="M40 28l2.4 5 5.4.6-4 3.7 1.1 5.4L40 40l-4.9 2.7 1.1-5.4-4-3.7 5.4-.6Z" fill="${white}"/><rect x="60" y="28" width="68" height="7" rx="3.5"/><rect x="60" y="42" width="46" height="5" rx="2.5"/><rect x="52" y="74" width="70" height="6" rx="3"/>`))

export const uploadPlace = (): Picture => frame(glyph('camera-add-bold-duotone', tint(theme, 0.35), 52, 54, 24))
