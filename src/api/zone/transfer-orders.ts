import type { PageQuery, PageResult } from '@/records/app/page'
import type {
  OrderNumberVo,
  TradingCompany,
  TransferOrderCondition,
  TransferOrderDetailVo,
  TransferOrderSaveVo,
  TransferOrderType,
  TransferOrderVo,
} from '@/records/zone/transfer-order'
import type { ZoneProxy } from '@/records/zone/zone-user'
import { ask, change } from '@/core/client'

export const findTransferOrderList = (query: PageQuery<TransferOrderCondition>) =>
  ask.post<PageResult<TransferOrderVo>>('lcWeb/userTransferOrder/findTransferOrderList', query)

/** The counts say nothing of the asked state: they are those of all states. */
export const getOrderPageCount = (condition: TransferOrderCondition) =>
  ask.post<OrderNumberVo | null>('lht/order/getOrderPageCount', { ...condition, isTransferOrder: 'Y' })

/** The companies that trade with each other. */
export const findAllCompany = () =>
  ask.get<TradingCompany[] | null>('lcWeb/userTransferOrder/findAllCompany')

export const getTransferOrderByOrderId = (order: { orderId: string, orderType: TransferOrderType }) =>
  ask.get<TransferOrderDetailVo>('lcWeb/userTransferOrder/getTransferOrderByOrderId', order)

/** The powers of attorney with which goods can be bought. */
export const findBuyersProxyList = (skuId: string) =>
  ask.get<ZoneProxy[] | null>('lcWeb/userTransferOrder/findBuyersProxyList', { skuId })

export const saveUserTransferOrder = (order: TransferOrderSaveVo) =>
  change.post('lcWeb/userTransferOrder/saveUserTransferOrder', order)
