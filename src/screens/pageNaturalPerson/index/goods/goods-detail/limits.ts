import type { PromotionTerms } from '@/records/promoters/promoted-goods'
import { areaNames } from '@/components/promoters/area-names'

export const salesArea = ({ sellZone }: Pick<PromotionTerms, 'sellZone'>) => areaNames(sellZone ?? []) || '全国'

export const salesCustomers = ({ customerTypeList }: Pick<PromotionTerms, 'customerTypeList'>) =>
  customerTypeList?.map(type => type.customerTypeName).join('，') || '不限'

/** Whether the named kinds of customers are those who may buy, or those who may not. */
export const maySelectedBuy = ({ relatedCustomersType }: Pick<PromotionTerms, 'relatedCustomersType'>) =>
  ['SPECIFY_CUSTOMER', 'ALL'].includes(relatedCustomersType)
