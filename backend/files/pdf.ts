/**
 * Writes a one-page PDF by hand. Text becomes hexadecimal UTF-16, so the whole file stays ASCII
 * and string lengths can serve as the byte counts that the format asks for.
 */
const utf16 = (text: string) =>
  Array.from({ length: text.length }, (_, index) => text.charCodeAt(index).toString(16).padStart(4, '0')).join('')

/** One page of text; the first line is its title. Readers have the Chinese font themselves. */
export function pdf([title = '', ...lines]: string[]): Uint8Array<ArrayBuffer> {
  // Lines sit 18 apart from 745 downwards, so the third is at 709. Nothing starts a second page.
  const content = [
    `BT /F 20 Tf 56 780 Td <${utf16(title)}> Tj ET`,
    ...lines.map((line, index) => `BT /F 11 Tf 56 ${745 - index * 18} Td <${utf16(line)}> Tj ET`),
  ].join('\n')
  // An object's number is its place in this list plus one, and references such as `4 0 R` rely on
  // it; inserting one in the middle means renumbering them.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UTF16-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> /DW 1000 /FontDescriptor 7 0 R >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return place
  })
  // An entry must be exactly 20 bytes long, including the space before the line break.
  const table = places.map(place => `${String(place).padStart(10, '0')} 00000 n \n`).join('')
  const end = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return new TextEncoder().encode(file + end)
}
