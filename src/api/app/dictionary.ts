/*
 * Reads the server's dictionaries: the entries of one dictType page by page, which the caller may
 * type more narrowly than DictEntry, and the dosage groups in one go.
 */
import type { DictEntry } from '@/records/app/app'
import type { DosageGroup } from '@/records/goods/goods-search'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask } from '@/core/client'

export const findDictDataPage = <Entry extends DictEntry>(query: PageQuery<{ dictType: string, dictLabel?: string }>) =>
  ask.post<PageResult<Entry>>('dictData/findDictDataPage', query)

export const getDosageFromInfo = () =>
  ask.get<DosageGroup[]>('dictData/getDosageFromInfo')
