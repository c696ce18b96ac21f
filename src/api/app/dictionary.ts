import type { DictEntry } from '@/records/app/app'
import type { DosageGroup } from '@/records/goods/goods-search'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

export const findDictDataPage = <Entry extends DictEntry>(query: PageQuery<{ dictType: string, dictLabel?: string }>) =>
  $_http.post<PageResult<Entry>>('dictData/findDictDataPage', query)

export const getDosageFromInfo = () =>
  $_http.get<DosageGroup[]>('dictData/getDosageFromInfo')
