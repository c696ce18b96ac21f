export function getGoodsName({ productNm, drugNm }: { productNm?: string, drugNm?: string }): string {
  return drugNm && productNm ? `${drugNm}(${productNm})` : drugNm || productNm || ''
}

/** With its code or number, where there is one: "(SP100001)阿莫西林胶囊". */
export const withCode = (name?: string, code?: string | null): string => `${code ? `(${code})` : ''}${name ?? ''}`

interface Address { province?: string, city?: string, district?: string, receiverAddr?: string }

/** An address in one text. Some hold province, city and district already: these are not named again. */
export function wholeAddress({ province, city, district, receiverAddr = '' }: Address, separator = ' '): string {
  const region = [province, city, district].filter(part => part && !receiverAddr.includes(part))
  return [...region, receiverAddr].filter(Boolean).join(separator)
}

/** A text with values in it, of which a missing one reads "-": written`可退：${quantity}`. */
export const written = (text: TemplateStringsArray, ...values: (string | number | null | undefined)[]): string =>
  String.raw(
    { raw: text },
    ...values.map(value => value === undefined || value === null || value === '' || Number.isNaN(value) ? '-' : value),
  )

/** The plain text of a text with markup. */
export const getText = (html: string): string => html.replace(/<[^>]+>|&nbsp;/g, '')

/** For a field that grows with its text, but holds a single line: Return writes nothing there. */
export const oneLine = (text: string): string => text.replace(/[\r\n]/g, '')

/** The digits of a number that is typed or pasted, such as "+86 139 0000-8899", and not more than it may have. */
export const digitsOf = (text: string, most?: number): string =>
  text.replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '').slice(0, most)
