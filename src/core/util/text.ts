export function getGoodsName({ productNm, drugNm }: { productNm?: string, drugNm?: string }): string {
  return drugNm && productNm ? `${drugNm}(${productNm})` : drugNm || productNm || ''
}

/** The plain text of a text with markup. */
export const getText = (html: string): string => html.replace(/<[^>]+>|&nbsp;/g, '')
