/*
 * Turns the server's settlement into the shape that the page and the order read, and plugs it into
 * the general settlement. Loading and choosing a way of payment both pass through `settled`, so
 * the two answers look alike. The goods carry their picture under the name that the remarks' type
 * uses.
 */
import type { SettledGoods } from '@/components/settlement/goods-remarks'
import type { PromoterSettlement } from '@/records/promoters/promoter-cart'
import { getPromoterSettlement, updatePromoterPaymentWay } from '@/api/promoters/promoter-cart'
import { useSettlement } from '@/components/settlement/settlement'

const noAddress = { receiverName: '', receiverMobile: '', province: '', city: '', district: '', receiverAddr: '' }

/** With the address in force, and the invoice, told as salesmen's orders tell them. */
export function readableSettlement(settlement: PromoterSettlement) {
  // The lines may come under either name: `itemList` stands in when `cartItemList` is undefined,
  // and an empty list when both are.
  const { receiverAddrList, buyersReceiverAddrId, invoice, itemList = [], cartItemList = itemList } = settlement
  const address = receiverAddrList?.find(address => address.buyersReceiverAddrId === buyersReceiverAddrId)
  const goods: SettledGoods[] = cartItemList.map(line => ({ ...line, picture: line.picUrl }))
  // Order matters: the address in force overrides fields of the same name in the settlement, and
  // without a match blanks do.
  return {
    ...settlement,
    ...address ?? noAddress,
    cartItemList,
    buyersReceiverAddrId,
    receiverAddrList: receiverAddrList ?? [],
    invoice: { ...invoice, invoiceTypeNm: invoice?.invoiceType },
    goods,
    nearExpiry: goods.filter(line => line.isNearEffectivePeriod === 'Y'),
  }
}

export type ReadableSettlement = ReturnType<typeof readableSettlement>

export async function settled(request: Promise<{ data: PromoterSettlement }>): Promise<{ data: ReadableSettlement }> {
  const answer = await request
  return { ...answer, data: readableSettlement(answer.data) }
}

/** What the promoter's cart for this customer comes to. */
export const usePromoterSettlement = (buyersId: string) => useSettlement<ReadableSettlement>({
  load: () => settled(getPromoterSettlement({ buyersId })),
  setWay: way => settled(updatePromoterPaymentWay({ ...way, buyersId })),
  amountOf: data => data.settleAmount,
  goodsOf: data => data.goods,
})
