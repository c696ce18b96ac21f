import type { ShoppingCartType } from '@/records/cart/cart'
import type { YesNo } from '@/records/app/page'
import type { CarrierModeVo, Settlement } from '@/records/cart/settlement'
import { shallowRef } from 'vue'
import { getSettlement, updateCarrierMode, updatePaymentWay } from '@/api/cart/settlement'
import { expiredAddress, isAddressValid } from '@/components/settlement/address-state'
import { useSettlement } from '@/components/settlement/settlement'
import { forThisCustomer } from '@/core/request/for-whom'
import { sayBelow } from '@/core/util/toast'
import { goodsOf } from './goods'

export const byLogistics: CarrierModeVo = {
  carrierMode: 'LOGISTICS',
  selfPickupType: '',
  selfPickupId: '',
  selfPickupName: '',
  selfPickupIdentityCard: '',
  selfPickupMobile: '',
  selfPickupDate: '',
  selfPickupDepartment: '',
}

/** What the salesman's order comes to. */
export function useOrderSettlement(shoppingCartType: ShoppingCartType, isExistSpecialProduct: YesNo) {
  const cart = { shoppingCartType }
  /** Goods are short; only a change of the payment way tells. */
  const isOutOfStock = shallowRef<YesNo>('N')
  /** The settlement does not say how the goods reach the customer. */
  const carrier = shallowRef(byLogistics)
  /** Goes before the first settlement, and before each order: another phone may have chosen otherwise for the same cart. */
  const tellCarrier = forThisCustomer(() => updateCarrierMode(carrier.value))

  const settlement = useSettlement<Settlement>({
    load: () => getSettlement(cart),
    async setWay(way) {
      const answer = await updatePaymentWay({ ...way, ...cart })
      isOutOfStock.value = answer.data?.isOutOfStock ?? 'N'
      return answer
    },
    amountOf: data => data.originalTotalPrice,
    goodsOf,
    prepare: tellCarrier,
    // Shown below the reason why a choice was refused: after that the settlement is loaded, too.
    seen: data => void sayBelow([
      isExistSpecialProduct === 'Y' && '订单中存在含麻/特殊商品，只支持货到付款、对公支付。',
      !isAddressValid(data) && expiredAddress,
    ].filter(Boolean).join('\n')),
  })
  return { ...settlement, cart, isOutOfStock, carrier, tellCarrier }
}
