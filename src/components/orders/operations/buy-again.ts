import type { SharedOrder } from './order-rules'
import { buyAgain } from '@/api/cart/cart'
import { useCartAddition } from '@/components/goods/buying/cart-addition'
import { usePage } from '@/core/navigation'
import { customerKey } from '@/core/request/for-whom'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

type Bought = Pick<SharedOrder, 'orderId' | 'buyersId' | 'buyersNm'>

/**
 * Puts the goods of an order into the served customer's cart; those of another customer's only if the salesman means it.
 * True when they are there. `tellMissingLicence` hears which licence he lacks, if that is in the way.
 */
export function useBuyAgain(tellMissingLicence: (names: string) => void) {
  const { dialog } = usePage()
  const addToCart = useCartAddition(tellMissingLicence)

  /** The goods may be another customer's, on purpose or not. */
  async function areForServed({ buyersId, buyersNm }: Bought): Promise<boolean> {
    const customer = customerKey.value
    const served = store.selectCustomer
    if (served?.buyersId === buyersId)
      return true
    const content = `这是“${buyersNm}”的订单，商品将加入“${served?.buyersNm}”的购物车，是否继续？`
    if (!await dialog({ title: '提示', content, confirmText: '继续' }))
      return false
    if (customer !== customerKey.value)
      void $_msg('服务的客户已更换，请重新操作')
    return customer === customerKey.value
  }

  return async (order: Bought): Promise<boolean> => {
    if (!await askForCustomer() || !await areForServed(order))
      return false
    const answer = await addToCart(() => buyAgain({ orderId: order.orderId }), {
      isWanted: () => true,
      id: order.orderId,
      elsewhere: ({ data }) => data?.refusedList?.length ? '部分商品未加入购物车，请核对' : '商品已加入购物车',
    })
    if (!answer)
      return false
    const refused = answer.data?.refusedList ?? []
    if (refused.length) {
      const content = refused.map(({ drugNm, spec, reason }) => `${drugNm} ${spec}：${reason}`).join('\n')
      await dialog({ title: '部分商品未加入购物车', content, confirmText: '知道了', showCancel: false })
    }
    else {
      void $_msg('添加成功！')
    }
    return true
  }
}
