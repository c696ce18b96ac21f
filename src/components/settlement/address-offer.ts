/*
 * Asks once per login whether the goods should go to another address than the customer's first,
 * and hands the one selected on the address page to the caller's callback.
 */
import type { Page } from '@/core/navigation'
import type { BuyersReceiverAddr } from '@/records/customers/customer'
import type { Settlement } from '@/records/cart/settlement'
import { storage } from '@/core/storage'

type Addresses = Pick<Settlement, 'receiverAddrList' | 'buyersReceiverAddrId'>

/** Whether the goods go to the customer's first address. */
export const usesDefaultAddress = ({ receiverAddrList, buyersReceiverAddrId }: Addresses) =>
  receiverAddrList?.[0]?.buyersReceiverAddrId === buyersReceiverAddrId

/** Offers a customer's other addresses, once for each login on this phone. */
export async function offerOtherAddress(
  settlement: Addresses,
  page: Page,
  choose: (address: BuyersReceiverAddr) => void,
  addressPage: 'pagesOrder/order/components/shoppingAddress'
    | 'pageNaturalPerson/car-list/order/components/shoppingAddress' = 'pagesOrder/order/components/shoppingAddress',
) {
  const { receiverAddrList: addresses } = settlement
  const loginId = storage.get('loginId') ?? ''
  const offered = storage.get('logins') ?? {}
  // A missing list fails the comparison just as one with a single address does. Neither is marked
  // as offered, so a later settlement can still ask.
  if (!(addresses?.length > 1) || offered[loginId])
    return
  // Marked before the question, so a refusal counts too, and so does a settlement that already
  // uses another address and is not asked about.
  storage.set('logins', { ...offered, [loginId]: true })
  storage.set('shoppingAddressList', addresses)
  if (usesDefaultAddress(settlement) && await page.dialog({ title: '提示', content: '当前为默认地址,是否需要更换地址' }))
    await page.open(addressPage, {}, { events: { select: choose } })
}
