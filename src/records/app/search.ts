/** A search that named the field it looked in. */
export interface FieldSearch { value: string, searchFiled: string }

/** A search that the app remembers. */
export type SearchEntry = string | FieldSearch
