/*
 * Keeps one table of pages and their rights, and derives from it the permission tree for a user,
 * the list of all rights and the choice shown to a leader. A right that is added to the table
 * therefore turns up in all three. Granted rights are held under their bare names, as in the
 * table; the prefix of the app is added only when the tree is written.
 */
import type { PermissionResource } from '../../../src/records/people/user.ts'

/** The pages of the permission tree and every right that can be granted on them. */
const pages: Record<string, { name: string, rights: Record<string, string> }> = {
  lhtAppIndex: {
    name: '首页',
    rights: {
      IndexPurchase: '采购计划',
      IndexStockQuery: '库存查询',
      IndexAfterSaleAudit: '售后审核',
      IndexAccountOpening: '代客开户',
      IndexCustomerMap: '客户地图',
      IndexCustomerList: '客户列表',
      IndexVarietyInquiry: '品种查询',
      OfflineOrders: '线下订单',
      IndexAllOrder: '全部订单',
      IndexMyCoupon: '我的券库',
      IndexProductMap: '查询铺货',
      Activity: '活动中心',
      SalesRanking: '销售排行',
      IndexDataFlow: '流向查询',
      OutOfOrder: '缺货订单',
      ProductTrack: '品种跟踪',
      CreditStanding: '超信申请',
      OrderReturnTask: '退货任务',
      StockQueryShowBatchPurchasePrice: '库存查询显示批次进价',
    },
  },
  lhtAppCustom: {
    name: '代客下单',
    rights: {
      BatchSales: '按批号销售',
      BatchNumberSales: '按批次销售',
      BatchPurchasePriceShow: '显示批次进价',
      CustomRegionPrice: '使用ERP价格',
      CustomGroupPrice: '自定义价格',
      CustomRatePriceShow: '显示毛利率',
      lhtCustomizePriceBelow: '低于最低限价销售',
    },
  },
  lhtAppOrder: {
    name: '订单',
    rights: {
      SubmitOrder: '提交订单',
      SubmitUrgentOrder: '提交加急订单',
      OutOfStockAll: '缺货整单提交',
      OutOfStockPart: '缺货部分提交',
      CloseOrder: '关闭订单',
      OrderCancelDistribution: '取消开票',
    },
  },
  lhtAppCart: { name: '购物车', rights: { CartAppointProduct: '指定附赠商品', CartCarrierMode: '选择提货方式' } },
  lhtAppBuyers: {
    name: '客户详情',
    rights: {
      BuyersQualifications: '客户资质',
      BuyersReceiverLicense: '收货地址',
      BuyersCredit: '客户资信',
      BuyersPayment: '收款情况',
      Buyers30DaysOrder: '近30天订单',
      BuyersTransaction: '交易明细',
      BuyersBankCard: '银行卡',
      BuyersOperation: '经营情况',
      BuyersCoupons: '客户优惠券',
    },
  },
  lhtAppMy: {
    name: '我的',
    rights: {
      MyComplain: '投诉反馈',
      MyGoodsRegister: '缺货登记',
      MyDrugRegister: '寻药登记',
      MyTuoCutomerRecord: '拓客记录',
      MyGoodsSale: '商品控销',
      MySalesTop: '销量统计',
      PopularizeOrder: '推广订单',
      MicroScreen: '微大屏',
    },
  },
  lhtAppAnalysis: { name: '数据', rights: { AnalysisOrder: '销售报表', AnalysisTeam: '团队数据' } },
}

/**
 * Bare names, without the prefix, so the list can be passed as the granted rights of either
 * function below.
 */
export const allRights = Object.values(pages).flatMap(({ rights }) => Object.keys(rights))

/** One right keeps its own prefix; all others are written behind "lhtApp". */
const code = (right: string) => right.startsWith('lht') ? right : `lhtApp${right}`

/** Every page stays in the tree, with the buttons that are granted. */
export function permissionTree(granted: string[]): PermissionResource[] {
  // Filters the table by what is granted, not the other way round: buttons keep the order of the
  // table, and a granted name that it lacks is dropped silently. IndexPurchase goes out as
  // lhtAppIndexPurchase, while lhtCustomizePriceBelow stays as it is. A page with nothing granted
  // keeps an empty btnList.
  const children = Object.entries(pages).map(([permissionResCode, { rights }]) => ({
    permissionResCode,
    btnList: Object.keys(rights).filter(right => granted.includes(right)).map(right => ({ permissionResCode: code(right) })),
  }))
  // The pages hang below a single root, which is there even for a user without rights.
  return [{ permissionResCode: 'lhtApp', permissionResNm: '澜禾通', children }]
}

/** All rights under the names of their pages, for a leader to grant them. */
export const grantableRights = (granted: string[]) => Object.values(pages).map(({ name, rights }) =>
  ({ [name]: Object.entries(rights)
    .map(([resId, resNm]) => ({ resId, resNm, resourceStatus: granted.includes(resId) ? 'Y' as const : 'N' as const })) }))
