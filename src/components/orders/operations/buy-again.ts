import type { OneOrder } from '@/api/orders/orders'
import { buyAgain } from '@/api/cart/cart'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/send-once'
import { askForCustomer } from '@/core/session/ask-for-customer'
import { $_msg } from '@/core/util/toast'

/**
 * Puts the goods of an order into the served customer's cart. True when the cart is to be looked at: also after a lost
 * answer, when only it can tell. `tellMissingLicence` hears which licence he lacks, if that is in the way.
 */
export function useBuyAgain(tellMissingLicence: (names: string) => void) {
  const { dialog } = usePage()
  const sendOnce = useSendOnce()

  return async ({ orderId }: OneOrder): Promise<boolean> => {
    if (!await askForCustomer())
      return false
    const sent = await sendOnce(() => buyAgain({ orderId }))
    if (sent.outcome === 'refused') {
      if (sent.missingLicence)
        tellMissingLicence(sent.missingLicence)
      return false
    }
    const refused = sent.answer?.data?.refusedList ?? []
    if (refused.length) {
      const content = refused.map(({ drugNm, spec, reason }) => `${drugNm} ${spec}：${reason}`).join('\n')
      await dialog({ title: '部分商品未加入购物车', content, confirmText: '知道了', showCancel: false })
    }
    else {
      await $_msg(sent.outcome === 'accepted' ? '添加成功！' : '网络中断，请在购物车中确认商品是否已添加')
    }
    return true
  }
}
