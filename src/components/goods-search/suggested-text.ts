import type { KeywordSuggestions } from '@/records/goods/goods-search'
import { getText } from '@/core/util/text'

/** The server marks what matches the keyword by a span; nothing else of its markup is heeded. */
export const markedParts = (suggestion: string): { text: string, isMatch: boolean }[] =>
  suggestion.split(/<span[^>]*>(.*?)<\/span>/)
    .map((part, place) => ({ text: getText(part), isMatch: place % 2 === 1 }))
    .filter(({ text }) => text)

export const specsOf = (drugName: string, { productList }: KeywordSuggestions): string[] =>
  productList?.find(({ drugNm }) => drugNm === getText(drugName))?.specList ?? []
