import type { InjectionKey } from 'vue'
import type { useOrderSettlement } from './settlement'
import type { ProductRemarks } from '@/components/settlement/goods-remarks'
import type { YesNo } from '@/records/app/page'
import type { OrderSaveVo, OrgOrderTypeVo } from '@/records/cart/settlement'
import { inject, provide, reactive } from 'vue'

/** What the salesman wishes for the order; the server hears of it with the order itself. */
export const emptyWishes = () => reactive({
  remark: '',
  saleRemark: '',
  productRemarks: new Map() as ProductRemarks,
  orderUrgent: '0' as NonNullable<OrderSaveVo['orderUrgent']>,
  orderType: undefined as OrgOrderTypeVo | undefined,
})

export type Wishes = ReturnType<typeof emptyWishes>

/** What the submission page offers to all its parts. */
export interface SubmissionPage {
  settlement: ReturnType<typeof useOrderSettlement>
  wishes: Wishes
  isExistSpecialProduct: YesNo
}

const key: InjectionKey<SubmissionPage> = Symbol('submission page')

export const provideSubmissionPage = (page: SubmissionPage) => provide(key, page)
export const useSubmissionPage = () => inject(key)!
