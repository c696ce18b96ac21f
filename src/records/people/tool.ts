import type { PageAddress, WebAddress } from '../../pages'
import type { YesNo } from '../app/page'

export type ToolGroup = 'BUYERS' | 'ORDER' | 'PRODUCT' | 'TEAM' | 'MARKETING'

/** A shortcut to a working page. */
export interface ToolEntry {
  value: string
  label: string
  src: string
  /** A web address for the sales ranking. */
  path: PageAddress | WebAddress
  /** The right it needs, without "lhtApp"; empty when it needs none. */
  auth: string
  type?: ToolGroup
  /** "N": the user lacks the right. */
  isPermission?: YesNo
}

/** A tool that has just been released. */
export interface NewTool extends ToolEntry {
  content: string
  colorStyle?: string
  /** The first version of the app that has it, with dots. */
  appVersion?: string
}

export interface ToolTips {
  isNewToolTip: YesNo
  toolNewList: NewTool[]
  isToolTip: YesNo
  /** The home's rarely used tool ("Y") and the one that should take its place. */
  toolTipList: { value: string, isCommonUse?: YesNo }[]
}

/** Every tool: key, label, picture, page and right. The address of the sales ranking depends on the server. */
export const toolTable = [
  ['purchase', '采购计划', 'purchase-order-new1.png', '/pagesOrder/purchase-order/list', 'IndexPurchase'],
  ['stock', '库存查询', 'stock1.png', '/pagesMember/stock/index', 'IndexStockQuery'],
  ['waitPaymentDetails', '收款情况', 'waitPaymentDetails1.png', '/pagesSalesman/salesman/customer/waitPaymentRecords', 'BuyersPayment'],
  ['process', '售后审核', 'process1.png', '/pagesOrder/check-order/index', 'IndexAfterSaleAudit'],
  ['createCustomer', '代客开户', 'createCustomer1.png', '/pagesSalesman/salesman/customer/createCustomer', 'IndexAccountOpening'],
  ['map', '客户地图', 'map1.png', '/pagesSalesman/salesman/customer-map/index', 'IndexCustomerMap'],
  ['customer', '客户列表', 'customer1.png', '/pagesSalesman/salesman/customer/selectCustomer?type=choose', 'IndexCustomerList'],
  ['varietyInquiry', '品种查询', 'varietyInquiry1.png', '/pagesOrder/variety-inquiry/index', 'IndexVarietyInquiry'],
  ['OfflineOrders', '线下订单', 'offline-orders1.png', '/pagesOrder/common/order?pageType=OFFLINE', 'OfflineOrders'],
  ['allOrder', '全部订单', 'allOrder1.png', '/pagesOrder/common/order?pageType=ALL', 'IndexAllOrder'],
  ['salesVolume', '销量统计', 'salesVolume1.png', '/pagesMemSetting/sales-statistics/index', 'MySalesTop'],
  ['controlSales', '商品控销', 'controlSales1.png', '/pagesMemSetting/commodity-marketing-control/index', 'MyGoodsSale'],
  ['team', '管理团队', 'team1.png', '/pagesMemSetting/team-management/my-team', ''],
  ['teamOrder', '团队订单审核', 'teamOrders1.png', '/pagesOrder/common/order?leaderAudit=Y&source=team', ''],
  ['outStock', '缺货登记', 'outStock1.png', '/pagesMember/member/drug-search-registion/drug-registion', 'MyGoodsRegister'],
  ['toker', '拓客记录', 'toker1.png', '/pagesSalesman/toker-records/index', 'MyTuoCutomerRecord'],
  ['coupon', '我的券库', 'coupon1.png', '/pagesMember/coupon-lab/index', 'IndexMyCoupon'],
  ['searchingMedicine', '寻药登记', 'searchingMedicine1.png', '/pagesMember/member/drug-search-registion/drug-search', 'MyDrugRegister'],
  ['complain', '投诉反馈', 'complain1.png', '/pagesSalesman/complaint/complaint-feedback', 'MyComplain'],
  ['distributionDoods', '查询铺货', 'distributionDoods1.png', '/pagesSalesman/salesman/customer-map/distribution-map', 'IndexProductMap'],
  ['activeCenter', '活动中心', 'activeCenter1.png', '/pagesMessage/activityCenter/index', 'Activity'],
  ['salesRanking', '销售排行', 'salesRanking1.png', '', 'SalesRanking'],
  ['flowInquiry', '流向查询', 'flowInquiry1.png', '/pagesOrder/flow-inquiry/list', 'IndexDataFlow'],
  ['outOfStockOrder', '缺货订单', 'outOfStockOrder1.png', '/pagesOrder/out-of-stock-order/index', 'OutOfOrder'],
  ['varietySubscription', '品种跟踪', 'variety-subscription1.png', '/pagesMember/variety-subscription/list', 'ProductTrack'],
  ['CreditStanding', '超信申请', 'credit-standing1.png', '/pagesMemSetting/credit-application/index', 'CreditStanding'],
  ['returnTask', '退货任务', 'return-task1.png', '/pagesOrder/return-task/index', 'OrderReturnTask'],
] as const satisfies [key: string, label: string, picture: string, page: PageAddress | '', right: string][]

export type ToolKey = typeof toolTable[number][0]
