// Adds the outlines of Chinese characters to letters.json. Needs the font Noto Sans CJK SC.
import { readFileSync, writeFileSync } from 'node:fs'
import { Resvg } from '@resvg/resvg-js'

const file = new URL('letters.json', import.meta.url)
const outlines = JSON.parse(readFileSync(file, 'utf8'))

for (const letter of new Set(process.argv.slice(2).join('').replace(/\s/g, ''))) {
  // Without a y the baseline lies at 0 and the strokes rise into negative y; letters() places its
  // text by that baseline and scales from 1000 units.
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 1000"><text font-family="Noto Sans CJK SC" font-weight="700" font-size="1000">${letter}</text></svg>`
  const outline = / d="([^"]+)"/.exec(new Resvg(text).toString())?.[1]
  if (!outline)
    throw new Error(`The font has no "${letter}"`)
  // Drops the spaces around command letters: "M 10 20 L 30 40" becomes "M10 20L30 40".
  outlines[letter] = outline.replace(/ ?([A-Z]) ?/g, '$1')
}

const sorted = Object.fromEntries(Object.entries(outlines).sort(([a], [b]) => a.localeCompare(b, 'zh')))
// Reached only when each character had an outline; an error above leaves the file untouched.
writeFileSync(file, `${JSON.stringify(sorted, null, 2)}\n`)
