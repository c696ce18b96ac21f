import type { DistrictNode } from '@/records/promoters/promoted-goods'
import { $_http } from '@/core/client'

/** The country, whose regions are the provinces. */
export const country = '8601'

export const listDistrictByParentCode = (parent: { parentCode: string }) =>
  $_http.get<DistrictNode[]>('district/listByParentCode', parent)
