import type { OneOrder } from '@/api/orders/orders'
import type { PackageItem } from '@/records/orders/logistics'
import { buyerSingleSigned } from '@/api/orders/order-actions'
import { getGoodsName, written } from '@/core/util/text'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'

/** Confirms that the customer has a parcel, with all that it `holds`. True when the server has taken it. */
export async function confirmReceipt(
  { orderId, packageId }: OneOrder & { packageId?: string },
  holds: readonly (Pick<PackageItem, 'drugNm' | 'productNm' | 'spec'> & { pieces: number })[] = [],
): Promise<boolean> {
  const goods = holds.map(item => written`\n${getGoodsName(item)} ${item.spec} ×${item.pieces}`).join('')
  if (!await dialog({ title: '提示', content: `是否确认收货${goods && `\n整个包裹，共${holds.length}种商品：${goods}`}` }))
    return false
  if (!packageId) {
    void $_msg('包裹ID为空！')
    return false
  }
  await behindMask(buyerSingleSigned({ orderId, packageId }))
  void $_msg('收货成功！')
  return true
}
