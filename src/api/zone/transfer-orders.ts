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
import { $_http } from '@/core/client'

export const findTransferOrderList = (query: PageQuery<TransferOrderCondition>) =>
  $_http.post<PageResult<TransferOrderVo>>('lcWeb/userTransferOrder/findTransferOrderList', query)

/** The counts say nothing of the asked state: they are those of all states. */
export const getOrderPageCount = (condition: TransferOrderCondition) =>
  $_http.post<OrderNumberVo | null>('lht/order/getOrderPageCount', { ...condition, isTransferOrder: 'Y' })

/** The companies that trade with each other. */
export const findAllCompany = () =>
  $_http.get<TradingCompany[] | null>('lcWeb/userTransferOrder/findAllCompany')

export const getTransferOrderByOrderId = (order: { orderId: string, orderType: TransferOrderType }) =>
  $_http.get<TransferOrderDetailVo>('lcWeb/userTransferOrder/getTransferOrderByOrderId', order)

/** The powers of attorney with which goods can be bought. */
export const findBuyersProxyList = (skuId: string) =>
  $_http.get<ZoneProxy[] | null>('lcWeb/userTransferOrder/findBuyersProxyList', { skuId })

export const saveUserTransferOrder = (order: TransferOrderSaveVo) =>
  $_http.post('lcWeb/userTransferOrder/saveUserTransferOrder', order)
