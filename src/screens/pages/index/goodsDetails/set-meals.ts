import type { ProductDetail } from '@/records/goods/goods-detail'
import type { DiscountPackageType } from '@/records/goods/set-meal'

/** The set meals with the product. Those of a kind show while the product is marked with it. */
export function setMealsOf({ tagList = [], discountPackageList = [] }: Partial<Pick<ProductDetail, 'tagList' | 'discountPackageList'>>) {
  const ofKind = (kind: DiscountPackageType) => tagList.some(({ activityType }) => activityType === kind)
    ? discountPackageList.filter(({ discountPackageType }) => discountPackageType === kind)
    : []
  return { combinationData: ofKind('COLLOCATION_PACKAGE'), setMealData: ofKind('FIXED_PACKAGE') }
}
