/*
 * Finds goods by one kind of condition in three ways: as a page, as a count, and as the groups of
 * labels.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type { LcLabelGroup, LcProduct, LcProductCondition } from '@/records/zone/zone-goods'
import { ask } from '@/core/client'

export const productPageList = (query: PageQuery<LcProductCondition>) =>
  ask.post<PageResult<LcProduct>>('lc/app/product/pageList', query)

/**
 * Takes the bare condition, since a count has no page.
 */
export const productPageCount = (condition: LcProductCondition) =>
  ask.post<number>('lc/app/product/pageCount', condition, { isCount: true })

/** Without a condition the labels of all goods. */
export const productLabelQuery = (condition?: LcProductCondition) =>
  ask.post<LcLabelGroup[]>('lc/app/product/labelQuery', condition)
