/*
 * Registers the wish for goods that are out of stock, either straight away or after a dialog has
 * asked. `offer` holds on to the customer its question names and hands him to `register`, which
 * waits for the login and a customer, builds the record and sends it through `sendOnce`. The
 * outcome then picks the toast: one for accepted, another for unknown.
 */
import type { GoodsIdentity, ProductVo } from '@/records/goods/goods'
import { saveOutStockRegistration } from '@/api/goods/missing-goods'
import { disLoginMsg } from '@/core/session/login-prompt'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

type MissingGoods = GoodsIdentity & Pick<ProductVo, 'stockQuantity'>

/** Notes what the served customer wants to buy while it is out of stock. */
export function useOutOfStockRegistration() {
  const { dialog } = usePage()
  const sendOnce = useSendOnce()

  async function register(goods: MissingGoods, enquiryNumber = 1, buyer = store.selectCustomer): Promise<void> {
    if (!await disLoginMsg() || !await askForCustomer())
      return
    // `buyer` got its default before the awaits above, so it is still empty when the customer was
    // chosen during them; the store is read again for that case.
    buyer ??= store.selectCustomer
    const { userInfo } = store
    const { drugNm, productId, productNm, productCode, spec, unit, stockQuantity } = goods
    const registration = {
      buyersId: buyer?.buyersId ?? '',
      buyersName: buyer?.buyersNm ?? '',
      buyersCode: buyer?.buyersNo ?? '',
      buyersPhone: userInfo?.userMobile ?? '',
      userId: userInfo?.userId ?? '',
      enquiryNumber,
      productGeneralName: drugNm,
      productId,
      productName: productNm,
      productCode,
      spec,
      unit,
      stock: stockQuantity,
    }
    const { outcome } = await sendOnce(() => saveOutStockRegistration(registration))
    if (outcome === 'accepted')
      void $_msg('缺货登记已成功', 2000, false, 'success')
    if (outcome === 'unknown')
      void $_msg('网络中断，缺货登记可能已提交', 2000)
  }

  return {
    register,
    /** The page may have been opened from another customer's order: the question says for whom it is. */
    async offer(goods: ProductVo): Promise<void> {
      // Read before the dialog opens, so that the registration goes to the customer named in the
      // question even if the store holds another one by the time it is answered.
      const buyer = store.selectCustomer
      const whose = buyer ? `\n采购客户：${buyer.buyersNm}` : ''
      if (await dialog({ title: '温馨提示', content: `您好，你购买的商品数量大于商品库存，是否需要进行缺货登记？${whose}` }))
        await register(goods, 1, buyer)
    },
  }
}
