import type { OneOrder } from '@/api/orders/orders'
import type { PackageItem } from '@/records/orders/logistics'
import { buyerSingleSigned } from '@/api/orders/order-actions'
import { useSendOnce } from '@/core/sending/send-once'
import { getGoodsName, written } from '@/core/util/text'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { loadOrder } from '../one-order'

async function isReceived({ orderId, packageId }: OneOrder & { packageId: string }) {
  const { data } = await loadOrder(orderId)
  return data?.packageVos?.some(parcel => parcel.packageId === packageId && parcel.isBuyerSigned === 'Y')
}

/**
 * Confirms that the customer has received a parcel, with all that it `holds`. True once that was sent, whatever has come of
 * it. It is never sent again by itself: by then the same button stands for the next parcel.
 */
export function useReceiptConfirmation() {
  const sendOnce = useSendOnce()

  return async (
    { orderId, packageId }: OneOrder & { packageId?: string },
    holds: readonly (Pick<PackageItem, 'drugNm' | 'productNm' | 'spec'> & { pieces: number })[] = [],
  ): Promise<boolean> => {
    const goods = holds.map(item => written`\n${getGoodsName(item)} ${item.spec} ×${item.pieces}`).join('')
    if (!await dialog({ title: '提示', content: `是否确认收货${goods && `\n整个包裹，共${holds.length}种商品：${goods}`}` }))
      return false
    if (!packageId) {
      void $_msg('包裹ID为空！')
      return false
    }
    const parcel = { orderId, packageId }
    await sendOnce<unknown>(() => buyerSingleSigned(parcel), {
      success: '收货成功！',
      look: async () => await isReceived(parcel) || undefined,
    })
    return true
  }
}
