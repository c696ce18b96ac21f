import type { OrderedOffer } from './order-form'
import { reactive, shallowRef } from 'vue'
import { findBuyersProxyList, saveUserTransferOrder } from '@/api/zone/transfer-orders'
import { getBuyersAddressList } from '@/api/zone/zone-user'
import { proxyExpiry } from '@/components/customers/proxy-expiry'
import { plainAmount } from '@/components/zone/amount-text'
import { usePage } from '@/core/navigation'
import { tellUnknownOutcome, useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'
import { orderFault } from './order-form'
import { usePresetChoice } from './preset-choice'

/** An order with one company of the group, from the first look at its price to its being sent. */
export function useTransferOrder({ close, placed }: { close: () => void, placed: () => void }) {
  const page = usePage()
  const sendOnce = useSendOnce()
  const offer = shallowRef<OrderedOffer>()
  const form = reactive({ quantity: '', remark: '' })
  const address = usePresetChoice(getBuyersAddressList, ({ isDefault, isCheck }) => isDefault === 'Y' && isCheck !== 'N')
  const proxy = usePresetChoice(findBuyersProxyList, option => !proxyExpiry(option, { ignoresCard: true }))

  function begin(next: OrderedOffer) {
    // Who may buy at one company need not buy at another.
    if (next.skuId !== offer.value?.skuId)
      proxy.chosen.value = undefined
    offer.value = next
    Object.assign(form, { quantity: '', remark: '' })
    void address.preset(undefined)
    void proxy.preset(next.skuId)
  }

  const chooseProxy = () => page.open('pagesLC/price-comparison/letter-authorization', {}, {
    messages: { openedPage: { data: { ipNum: proxy.chosen.value?.ipNum ?? '', skuId: offer.value!.skuId } } },
    events: { pageSelected: proxy.choose },
  })
  const chooseAddress = () => page.open('pagesLC/price-comparison/shipping-address', {}, {
    messages: { openedPage: { data: address.chosen.value ?? null } },
    events: { pageSelected: address.choose },
  })

  async function submit() {
    const [buyer, receiver] = [proxy.chosen.value, address.chosen.value]
    const fault = orderFault({ proxy: buyer, address: receiver, quantity: form.quantity })
    if (fault || !offer.value || !buyer || !receiver)
      return void $_msg(fault)
    const { saveType, skuId } = offer.value
    const { outcome } = await sendOnce(() => saveUserTransferOrder({
      saveType,
      skuId,
      replyId: offer.value?.saveType === 'INQUIRY' ? offer.value.replyId : undefined,
      quantity: plainAmount(form.quantity),
      ipNum: buyer.ipNum,
      buyersReceiverAddrId: receiver.buyersReceiverAddrId,
      remark: form.remark,
    }))
    if (outcome === 'refused')
      return
    close()
    if (outcome === 'accepted')
      return void page.after(300, placed)
    await tellUnknownOutcome('订单', '采购订单', '查看订单')
    await page.open('pagesLC/order/buy-order')
  }

  return { offer, form, address: address.chosen, proxy: proxy.chosen, begin, chooseProxy, chooseAddress, submit }
}
