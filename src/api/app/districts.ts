import type { DistrictNode } from '@/records/promoters/promoted-goods'
import { ask } from '@/core/client'

/** The country, whose regions are the provinces. */
export const country = '8601'

export const listDistrictByParentCode = (parent: { parentCode: string }) =>
  ask.get<DistrictNode[]>('district/listByParentCode', parent)
