import outlines from './letters.json' with { type: 'json' }

const known: Record<string, string | undefined> = outlines

/**
 * Chinese text as shapes, so that pictures look the same on machines without a Chinese font.
 * x is the left edge, y the baseline. New characters: node pictures/drawing/outline-letters.mjs 新字
 */
export function letters(text: string, size: number, colour: string, x: number, y: number): string {
  const shapes = [...text].map((letter, place) => {
    const outline = known[letter]
    if (outline === undefined)
      throw new Error(`No outline of "${letter}" yet: run node pictures/drawing/outline-letters.mjs ${letter}`)
    return `<path transform="translate(${place * 1000})" d="${outline}"/>`
  })
  return `<g fill="${colour}" transform="translate(${x} ${y}) scale(${size / 1000})">${shapes.join('')}</g>`
}

/** The same, with its middle at x. */
export const centred = (text: string, size: number, colour: string, x: number, y: number): string =>
  letters(text, size, colour, x - [...text].length * size / 2, y)
