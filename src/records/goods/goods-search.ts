import type { DictEntry } from '../app/app'

/** A single key, the group's title, with its dosage forms. */
export type DosageGroup = Record<string, Pick<DictEntry, 'dictName' | 'dictLabel' | 'dictValue'>[]>

/** In the first two lists the server marks the matching part of each text with span markup. */
export interface KeywordSuggestions {
  companyList?: string[]
  drugNmList?: string[]
  productList?: { drugNm: string, specList: string[] }[]
}

/** The makers of the goods that a condition finds. */
export interface FilterOptions { manufacturer?: string[] }

/** One search that a user made; the quick filter's fields are empty for a plain text. */
export interface SearchHistoryEntry {
  userProductHistoryId: string
  searchFiled: string
  searchKey: string
  searchLabel: string
  searchValue: string
}
