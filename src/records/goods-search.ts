import type { DictEntry } from './app'

/** A single key, the group's title, with its dosage forms. */
export type DosageGroup = Record<string, Pick<DictEntry, 'dictName' | 'dictLabel' | 'dictValue'>[]>

/** In the first two lists the server marks the matching part of each text with span markup. */
export interface KeywordSuggestions {
  companyList?: string[]
  drugNmList?: string[]
  productList?: { drugNm: string, specList: string[] }[]
}
