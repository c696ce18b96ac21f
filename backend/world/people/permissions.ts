import type { PermissionResource } from '../../../src/records/user.ts'

/** The pages of the permission tree and every right that can be granted on them. */
const pages = {
  lhtAppIndex: ['IndexPurchase', 'IndexStockQuery', 'IndexAfterSaleAudit', 'IndexAccountOpening', 'IndexCustomerMap', 'IndexCustomerList', 'IndexVarietyInquiry', 'OfflineOrders', 'IndexAllOrder', 'IndexMyCoupon', 'IndexProductMap', 'Activity', 'SalesRanking', 'IndexDataFlow', 'OutOfOrder', 'ProductTrack', 'CreditStanding', 'OrderReturnTask', 'StockQueryShowBatchPurchasePrice'],
  lhtAppCustom: ['BatchSales', 'BatchNumberSales', 'BatchPurchasePriceShow', 'CustomRegionPrice', 'CustomGroupPrice', 'CustomRatePriceShow', 'lhtCustomizePriceBelow'],
  lhtAppOrder: ['SubmitOrder', 'SubmitUrgentOrder', 'OutOfStockAll', 'OutOfStockPart', 'CloseOrder', 'OrderCancelDistribution'],
  lhtAppCart: ['CartAppointProduct', 'CartCarrierMode'],
  lhtAppBuyers: ['BuyersQualifications', 'BuyersReceiverLicense', 'BuyersCredit', 'BuyersPayment', 'Buyers30DaysOrder', 'BuyersTransaction', 'BuyersBankCard', 'BuyersOperation', 'BuyersCoupons'],
  lhtAppMy: ['MyComplain', 'MyGoodsRegister', 'MyDrugRegister', 'MyTuoCutomerRecord', 'MyGoodsSale', 'MySalesTop', 'PopularizeOrder', 'MicroScreen'],
  lhtAppAnalysis: ['AnalysisOrder', 'AnalysisTeam'],
}

export const allRights = Object.values(pages).flat()

/** One right keeps its own prefix; all others are written behind "lhtApp". */
const code = (right: string) => right.startsWith('lht') ? right : `lhtApp${right}`

/** Every page stays in the tree, with the buttons that are granted. */
export function permissionTree(rights: string[]): PermissionResource[] {
  const children = Object.entries(pages).map(([permissionResCode, buttons]) => ({
    permissionResCode,
    btnList: buttons.filter(right => rights.includes(right)).map(right => ({ permissionResCode: code(right) })),
  }))
  return [{ permissionResCode: 'lhtApp', permissionResNm: '澜禾通', children }]
}
