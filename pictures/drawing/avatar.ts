/*
 * Builds a round portrait, 96 by 96, from flat shapes laid over one another and clipped to a
 * circle. The caller chooses the cut of hair, a background that is lightened first, and a coat
 * colour used as given.
 */
import type { Picture } from './picture.ts'
import { tint, white } from './colours.ts'
import { picture } from './picture.ts'

const hair = {
  short: 'M27 40C24 22 36 14 49 15s23 8 20 25c-2-6-4-9-8-12-8 4-20 4-28 2-3 3-5 6-6 10Z',
  long: 'M24 62C20 30 30 13 48 13s28 17 24 49c-5 3-10 3-14 2V34c-9-1-15-4-19-8-1 4-2 6-4 8v30c-4 1-7 1-11-2Z',
}

/**
 * Later shapes cover earlier ones. Long hair therefore comes in two pieces, one before coat and
 * face and a fringe after them; short hair is one piece over the face.
 */
export const avatar = (cut: keyof typeof hair, background: string, coat: string): Picture => picture(96, 96, () =>
  `<clipPath id="round"><circle cx="48" cy="48" r="48"/></clipPath><g clip-path="url(#round)"><rect width="96" height="96" fill="${tint(background, 0.72)}"/>`
  + (cut === 'long' ? `<path d="${hair.long}" fill="#4A3B46"/>` : '')
  + `<path d="M10 100c0-22 16-30 38-30s38 8 38 30Z" fill="${coat}"/><path d="M40 56h16v14c0 10-16 10-16 0Z" fill="#F3BF9E"/>`
  + `<path d="M38 70l10 12 10-12 5 3-8 16-7-7-7 7-8-16Z" fill="${white}"/><ellipse cx="48" cy="42" rx="18" ry="21" fill="#FFD6B8"/>`
  + (cut === 'long' ? `<path d="M29 42c0-20 9-24 19-24s19 6 19 24c-4-5-6-8-7-12-10 0-17-2-21-5-2 8-6 12-10 17Z" fill="#4A3B46"/>` : `<path d="${hair.short}" fill="#3A3F55"/>`)
  + `<g fill="#3A3F55"><circle cx="41" cy="44" r="1.9"/><circle cx="55" cy="44" r="1.9"/></g><path d="M42 52q6 5 12 0" fill="none" stroke="#D9826B" stroke-width="2" stroke-linecap="round"/></g>`)
