/*
 * Sorts the goods of an order by whether they are unsent, on their way or received, and gives them
 * a common count in pieces.
 */
import type { UnsentItemVo } from '@/records/orders/order-detail'
import type { PackageItem, PackageVo } from '@/records/orders/logistics'

/** Pieces of a product that share their fate; those of a parcel on its way name it. */
export type SentGoods = (UnsentItemVo | PackageItem) & { pieces: number, packageId?: string }

/**
 * Unsent items count by notSendQuantity, those in parcels by quantity. A product split over two
 * parcels yields two entries, since nothing is merged.
 */
export function shipmentOf(unsent: UnsentItemVo[] = [], parcels: PackageVo[] = []) {
  const received = parcels.filter(parcel => parcel.isBuyerSigned === 'Y')
  const onTheWay = parcels.filter(parcel => parcel.isBuyerSigned === 'N')
  return {
    parcelsOnTheWay: onTheWay.length,
    待发货: unsent.map((item): SentGoods => ({ ...item, pieces: item.notSendQuantity })),
    已完成: received.flatMap(parcel => parcel.itemDetailVos.map((item): SentGoods => ({ ...item, pieces: item.quantity }))),
    待收货: onTheWay.flatMap(({ packageId, itemDetailVos }) =>
      itemDetailVos.map((item): SentGoods => ({ ...item, packageId, pieces: item.quantity }))),
  }
}
