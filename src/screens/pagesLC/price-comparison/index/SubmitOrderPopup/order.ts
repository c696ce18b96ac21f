/*
 * Holds the state of one order popup and sends its order. begin sets the offer, empties the form
 * and starts the presets for address and proxy; submit waits for these, checks the form and hands
 * over to send, which confirms the price, saves the order and closes the popup. The offer, the
 * form and both choices are shared by all these steps, and begin has to come first, because the
 * others read the offer as given.
 */
import type { ZoneAddress, ZoneProxy } from '@/records/zone/zone-user'
import type { Ref } from 'vue'
import type { OrderedOffer } from './order-form'
import { promiseTimeout } from '@vueuse/core'
import { reactive, shallowRef } from 'vue'
import { appOrgProductPage } from '@/api/zone/zone-offers'
import { findBuyersProxyList, saveUserTransferOrder } from '@/api/zone/transfer-orders'
import { getBuyersAddressList } from '@/api/zone/zone-user'
import { proxyExpiry } from '@/components/customers/proxy-expiry'
import { plainAmount } from '@/components/zone/amount-text'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { inTurn } from '@/core/request/in-flight'
import { useSendOnce } from '@/core/sending/send-once'
import { stillCosts } from '@/core/sending/still-costs'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { orderFault, unitPrice } from './order-form'
import { placedOrder } from './placed-order'
import { usePresetChoice } from './preset-choice'

/** An order with one company of the group, from the first look at its price to its being sent. */
export function useTransferOrder(isOpen: Ref<boolean>, placed: () => void) {
  const page = usePage()
  const sendOnce = useSendOnce()
  const untilBack = useUntilBack('订单未提交')
  const offer = shallowRef<OrderedOffer>()
  const form = reactive({ quantity: '', remark: '' })
  // Only isCheck "N" rules a default address out; one without the field still qualifies.
  const address = usePresetChoice(getBuyersAddressList, ({ isDefault, isCheck }) => isDefault === 'Y' && isCheck !== 'N')
  const proxy = usePresetChoice(findBuyersProxyList, option => !proxyExpiry(option, { ignoresCard: true }))
  /** What is chosen for him. */
  let presets: Promise<unknown> = Promise.resolve()

  // The quantity and the remark start empty each time. A chosen address stays, because preset asks
  // for nothing where a choice stands, and so does the proxy while skuId is the same.
  function begin(next: OrderedOffer) {
    // Who may buy at one company need not buy at another.
    if (next.skuId !== offer.value?.skuId)
      proxy.forget()
    offer.value = next
    Object.assign(form, { quantity: '', remark: '' })
    presets = Promise.all([address.preset(undefined), proxy.preset(next.skuId)])
  }

  /** The way back ends what is being asked, so the next try asks for it again. */
  const askMissing = () => Promise.all([
    address.chosen.value === undefined && address.preset(undefined),
    proxy.chosen.value === undefined && proxy.preset(offer.value!.skuId),
  ])

  // The opened page gets the ipNum chosen so far, or an empty one, and its pageSelected event goes
  // straight to choose, which replaces any preset.
  const chooseProxy = () => page.open('pagesLC/price-comparison/letter-authorization', {}, {
    messages: { openedPage: { data: { ipNum: proxy.chosen.value?.ipNum ?? '', skuId: offer.value!.skuId } } },
    events: { pageSelected: proxy.choose },
  })
  const chooseAddress = () => page.open('pagesLC/price-comparison/shipping-address', {}, {
    messages: { openedPage: { data: address.chosen.value ?? null } },
    events: { pageSelected: address.choose },
  })

  /** An answer to an inquiry keeps its price; an offer may have another by now. */
  async function askOffer(): Promise<boolean> {
    const { saveType, productCode, orgId: mOrgId } = offer.value!
    if (saveType === 'INQUIRY')
      return true
    try {
      // One record is enough, as the condition names both the product and the company.
      const { data } = await inTurn(() => appOrgProductPage({ pageNum: 1, pageSize: 1, condition: { productCode, mOrgId } }))
      // lcPrice is emptied before the record is spread over it: with no record the old price would
      // otherwise remain and pass for the current one.
      offer.value = { ...offer.value!, lcPrice: '', ...data.records[0] } // it may have none any more
      return true
    }
    catch {
      return false
    }
  }

  // Buyer and receiver are handed in as submit checked them, so a choice made during the price
  // check does not slip into this order.
  const send = oneAtATime(async (buyer: ZoneProxy, receiver: ZoneAddress) => {
    const isSamePrice = await untilBack(() => stillCosts(() => unitPrice(offer.value!), askOffer, {
      notice: '商品价格发生变化，请确认后再提交',
      isWanted: () => isOpen.value,
    })).catch(() => false)
    // A failed check counts as a changed price. The popup may also have been closed while the
    // check ran.
    if (!isSamePrice || !isOpen.value)
      return
    // Read only now, since askOffer may have put a new object in place of the offer.
    const ordered = offer.value!
    const order = {
      saveType: ordered.saveType,
      skuId: ordered.skuId,
      replyId: ordered.saveType === 'INQUIRY' ? ordered.replyId : undefined,
      quantity: plainAmount(form.quantity),
      ipNum: buyer.ipNum,
      buyersReceiverAddrId: receiver.buyersReceiverAddrId,
      remark: form.remark,
    }
    const { outcome } = await sendOnce<unknown>(() => saveUserTransferOrder(order), {
      about: `order ${ordered.productCode} ${ordered.orgId}`,
      elsewhere: () => '采购订单已提交，请在采购订单中查看',
      look: sentAt => placedOrder(ordered, sentAt),
    })
    // Any other outcome leaves the popup open with the form as it was filled.
    if (outcome !== 'accepted')
      return
    isOpen.value = false
    page.after(300, placed)
  })

  async function submit() {
    // After five seconds the race resolves even without an answer, and orderFault then names what
    // is still missing. askMissing asks only where the choice is undefined; null means that the
    // list came and had nothing suitable.
    if (!await untilBack(() => Promise.race([presets.then(askMissing), promiseTimeout(5000)])).then(() => true, () => false))
      return
    const [buyer, receiver] = [proxy.chosen.value, address.chosen.value]
    const fault = orderFault({ proxy: buyer, address: receiver, quantity: form.quantity })
    // orderFault already covers a missing buyer or receiver; testing them again narrows their
    // types for send.
    if (fault || !buyer || !receiver)
      return void $_msg(fault)
    await send(buyer, receiver)
  }

  return { offer, form, address: address.chosen, proxy: proxy.chosen, begin, chooseProxy, chooseAddress, submit }
}
