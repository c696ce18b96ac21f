import type { InvoiceHead } from './order-detail'
import type { YesNo } from '../app/page'

/** An order of a customer: one made in the app or, under its own number, a sales document of the ERP. */
export interface SalesOrderVo {
  orderNo: string
  /** Id of an order made in the app. */
  orderKey?: string
  createTime: string
  /** Of a sales document: where the warehouse is, such as "等待拣货". */
  orderStatus: string
  /** Kinds of goods, and pieces. */
  productTypeNumber: number
  productNumber: number
  orderAmount: string
  /** These three only of sales documents. */
  orderSource?: string
  creator?: string
  detail?: SalesOrderDetail
}

export interface SalesOrderDetail extends InvoiceHead {
  buyersNm: string
  orderInfo: {
    submitDate: string
    submitUser: string
    salesman: string
    /** Holder of the power of attorney, and his identity card. */
    proxyNm: string
    proxyNum: string
    payType: string
    deliveryType: string
    remark: string
  }
  addressInfo: {
    receiver: string
    ipNum: string
    receiverPhone: string
    receiverAddress: string
  }
  /** The current one first. */
  logisticsVos: { orderStatusName: string, orderStatusTime: string }[]
  orderItemList: SalesOrderItem[]
}

export interface SalesOrderItem {
  productName: string
  /** Empty for what is charged besides goods, such as freight. */
  productCode: string
  spec: string
  unit: string
  manufacturer: string
  productPrice: string
  batch: string
  expDate: string
  approvalNumber: string
  /** Invoiced, really sent, and sent back. */
  productNum: number
  outStockQuantity: number
  returnQuantity: number
}

export interface RecentOrderCondition {
  buyersId: string
  type?: 'ONLINE_ORDER' | 'OFFLINE_ORDERS'
  /** "yyyy-MM-dd HH:mm:ss"; without any, the last 30 days. */
  startDate?: string
  endDate?: string
  productNmCode?: string
  isOrderUrgent?: YesNo
  /** Finds a sales document by its number, whichever order it came from. */
  orderNum?: string
  isAll?: YesNo | null
}
