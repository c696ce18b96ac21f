/*
 * Builds SVG pictures as strings, from templates with fixed coordinates and texts from the data.
 * Each picture takes its main colour from its name or title, writes its texts through one helper
 * that cleans, wraps and escapes them, and puts everything into a common frame that defines the
 * gradient "tone". Nothing is measured with a real font: line breaks rest on estimated widths, so
 * the room given to a text must suit the shapes around it.
 */
import { accent, blue, green, pink, red, teal, theme, tint, white } from '../../../pictures/drawing/colours.ts'

/** Texts of the data are written, not outlined: any character may come. */
export const fonts = 'PingFang SC, Microsoft YaHei, Noto Sans CJK SC, sans-serif'

/**
 * A name picks its colour by position, so adding, removing or moving one changes the pictures of
 * existing names. "A" gives 7 * 31 + 65 = 282, and 282 % 7 = 2 is green.
 */
const colours = [theme, blue, green, teal, accent, pink, red]

/** The same name always gets the same colour. */
const colourOf = (name: string): string =>
  colours[[...name].reduce((sum, letter) => (sum * 31 + letter.codePointAt(0)!) % 9973, 7) % colours.length]!

/**
 * Numbered signs serve in text and attributes alike: "&" becomes "&#38;". It has to run after the
 * wrapping, or a sign would count as five letters and could be cut in two.
 */
const escaped = (text: string) => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`)
// XML allows no control characters, not even written as numbers.
const clean = (text: string) => text.replace(/\p{Cc}|\p{Cs}/gu, ' ').trim()

/** Chinese characters count one, letters and digits a little more than half. */
const widthOf = (letter: string) => letter.codePointAt(0)! < 0x2E80 ? 0.58 : 1

/** Breaks a text into lines of so many characters; what does not fit the last line ends in dots. */
function wrapped(text: string, width: number, most: number): string[] {
  const lines = ['']
  let filled = 0
  for (const letter of clean(text)) {
    // Checked before the letter is added, so a line may be filled exactly to its width. Breaks
    // fall between any two letters, also within a word.
    if (filled + widthOf(letter) > width) {
      if (lines.length === most) {
        // The last letter makes room for the dots, so the line hardly grows.
        lines[most - 1] = lines[most - 1]!.slice(0, -1) + '…'
        break
      }
      lines.push('')
      filled = 0
    }
    lines[lines.length - 1] += letter
    filled += widthOf(letter)
  }
  return lines
}

/**
 * Measures are in units of the picture. y is the baseline of the first line, x its start or its
 * middle depending on the anchor, and lines the most that may be written.
 */
interface Place { x: number, y: number, size: number, width: number, lines: number, colour: string, anchor?: 'start' | 'middle', weight?: number }

/**
 * Width divided by size gives the room in characters: 300 at size 44 is 6.8, so six Chinese
 * characters or eleven Latin letters to a line. Further lines follow 1.25 sizes below, here 55.
 */
const write = (text: string, { x, y, size, width, lines, colour, anchor = 'start', weight = 400 }: Place) =>
  `<g font-size="${size}" font-weight="${weight}" fill="${colour}" text-anchor="${anchor}">`
  + wrapped(text, width / size, lines).map((line, row) => `<text x="${x}" y="${y + row * size * 1.25}">${escaped(line)}</text>`).join('') + '</g>'

/**
 * The shapes inside refer to the gradient by its id "tone". The closing tag must stay the very end
 * of the string, because the scans put their code in just before it.
 */
const drawing = (width: number, height: number, colour: string, inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="${fonts}">`
  + `<defs><linearGradient id="tone" x2="1" y2="1"><stop stop-color="${tint(colour, 0.3)}"/><stop offset="1" stop-color="${colour}"/></linearGradient></defs>${inside}</svg>`

/** A medicine box with the product's name and its maker. */
export function goodsPicture(name: string, maker: string): string {
  const colour = colourOf(name)
  return drawing(600, 600, colour, `<rect width="600" height="600" fill="${white}"/><ellipse cx="310" cy="476" rx="240" ry="16" fill="#ECEEF3"/>`
    + `<path d="M60 170l44-40h440l-44 40Z" fill="${tint(colour, 0.82)}"/><path d="M500 170l44-40v296l-44 44Z" fill="${tint(colour, 0.35)}"/>`
    + `<rect x="60" y="170" width="440" height="300" fill="#FBFBFD" stroke="#ECEEF3"/><path d="M60 380q220-70 440 0v90H60Z" fill="url(#tone)"/>`
    + `<g transform="rotate(-35 440 222)"><rect x="405" y="208" width="70" height="28" rx="14" fill="${tint(colour, 0.65)}"/><path d="M440 208h21a14 14 0 0 1 0 28h-21Z" fill="${colour}"/></g>`
    + write(name, { x: 86, y: 236, size: 44, width: 300, lines: 2, colour: '#2A2D3A', weight: 700 })
    + write(maker, { x: 280, y: 430, size: 24, width: 400, lines: 1, colour: white, anchor: 'middle' }))
}

/** What is inside: two rows of pills behind the product's name. */
export function contentsPicture(name: string): string {
  const colour = colourOf(name)
  // Five columns, 85 apart, in two rows make ten pills. The inner circle sits a little up and to
  // the left, which leaves a shadow below.
  const pills = [0, 1, 2, 3, 4].flatMap(column => [250, 370].map(y =>
    `<circle cx="${130 + column * 85}" cy="${y}" r="34" fill="${tint(colour, 0.75)}"/><circle cx="${127 + column * 85}" cy="${y - 4}" r="25" fill="url(#tone)"/>`)).join('')
  return drawing(600, 600, colour, `<rect width="600" height="600" fill="${white}"/><rect x="60" y="130" width="480" height="330" rx="26" fill="#F4F5F9" stroke="#E2E5EE" stroke-width="3"/>${pills}`
    + write(name, { x: 300, y: 184, size: 30, width: 420, lines: 1, colour: '#8A8FA3', anchor: 'middle', weight: 700 }))
}

/** A licence on paper: its title, whose it is, and a seal. */
export function licencePicture(title: string, owner: string): string {
  const colour = colourOf(title)
  // Bars in place of small print. The third ends at 480, clear of the seal, which begins at 572;
  // all end above 405, where scans place their code.
  const rows = [300, 344, 388].map((y, row) => `<rect x="120" y="${y}" width="${[560, 500, 360][row]}" height="10" rx="5" fill="#E9E4D6"/>`).join('')
  // The owner gets two lines at most, with baselines at 220 and 257.5, so that the bars from 300
  // on stay free.
  return drawing(800, 560, colour, `<rect width="800" height="560" fill="#FFFDF6"/><rect x="24" y="24" width="752" height="512" fill="none" stroke="${tint(colour, 0.4)}" stroke-width="8"/><rect x="40" y="40" width="720" height="480" fill="none" stroke="${tint(colour, 0.6)}" stroke-width="2"/>`
    + write(title, { x: 400, y: 136, size: 50, width: 660, lines: 1, colour: '#2A2D3A', anchor: 'middle', weight: 700 })
    + write(owner, { x: 120, y: 220, size: 30, width: 560, lines: 2, colour: '#4A4D5A' }) + rows
    + `<g fill="none" stroke="${red}" opacity=".75"><circle cx="630" cy="430" r="58" stroke-width="5"/><path d="M630 402l8 19 20 1-16 13 6 20-18-11-18 11 6-20-16-13 20-1Z" fill="${red}"/></g>`)
}

/** A wide picture for the top of a page. */
export function bannerPicture(title: string, subtitle: string): string {
  const colour = colourOf(title)
  // Two lines of title stand at 160 and 245, which leaves the subtitle its place at 335. Texts end
  // at about 710, left of the capsule.
  return drawing(1050, 420, colour, `<rect width="1050" height="420" fill="url(#tone)"/><g fill="${white}" opacity=".12"><circle cx="930" cy="60" r="230"/><circle cx="740" cy="430" r="170"/><circle cx="30" cy="400" r="90"/></g>`
    + `<g transform="rotate(-35 850 210)"><rect x="740" y="165" width="220" height="90" rx="45" fill="${white}" opacity=".9"/><path d="M850 165h65a45 45 0 0 1 0 90h-65Z" fill="${tint(colour, 0.55)}"/></g>`
    + write(title, { x: 110, y: 160, size: 68, width: 600, lines: 2, colour: white, weight: 700 })
    + write(subtitle, { x: 110, y: 335, size: 34, width: 600, lines: 1, colour: white }))
}
