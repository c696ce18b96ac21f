/*
 * Builds the first goods condition from the page's query, filling what is absent with defaults.
 */
import type { GoodsCondition } from '@/records/goods/goods-condition'
import type { YesNo } from '@/records/app/page'

type Query = Partial<Record<string, string>>

/**
 * Text that is no JSON, such as '[' or an empty string, and JSON that is no array both give an
 * empty list. Numbers become strings: '[1,2]' gives '1' and '2'.
 */
function idsOf(text = '[]'): string[] {
  try {
    const ids: unknown = JSON.parse(text)
    return Array.isArray(ids) ? ids.map(String) : []
  }
  catch {
    return []
  }
}

/**
 * The filter is spread last into the condition, so without this list an itemkey of 'orgId' would
 * overwrite the orgId passed in.
 */
const quickFilters = ['otcType', 'expCondition', 'dosageForm']

/** What the page was opened to look for. */
export function firstCondition(query: Query, orgId: string | undefined): GoodsCondition {
  const { itemkey = '', itemvalue } = query
  return {
    isOnSale: 'Y',
    searchFiled: query.searchFiled ?? '',
    isMatchPhraseQuery: (query.isMatchPhraseQuery ?? 'N') as YesNo,
    categoryId: query.categoryId ?? '',
    categoryCode: query.categoryCode ?? '',
    brandId: query.brandId ?? '',
    orgId,
    productIdList: idsOf(query.productIdList),
    ...itemvalue && quickFilters.includes(itemkey) && { [itemkey]: itemvalue },
  }
}
