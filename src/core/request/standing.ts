import { computed } from 'vue'
import { store } from '../store'

/** Who is signed in, and in which organisation. */
export const signedIn = computed(() => `${store.token} ${store.organisation?.orgId}`)

/** The same with the customer he serves. Each answer holds for one of these only. */
export const served = computed(() => `${signedIn.value} ${store.selectCustomer?.ettleAccountId} ${store.selectCustomer?.userId} ${store.currentNaturalPerson?.buyersId}`)

/** What the server answers alike whomever the salesman serves. Everything else waits until the customer is confirmed. */
const customerless = [
  'lht/user/',
  'app/member/user/',
  'app/front/user/',
  'lht/customer/',
  'license/',
  'wx/front/buyers/',
  'app/front/buyers/',
  'buyersRegister/',
  'pc/front/buyersRegister/',
  'lht/paymentClearingDocument/',
  'lht/order/findRecentProcurement',
  'lht/purchase/',
  'lht/external/purchase/',
  'lht/orgOrderType/',
  'dataFlow/',
  'pc/front/product/findAllCompany',
  'credit/findByersCreditInfoList',
  'lht/complaint/',
  'lht/talk/',
  'orderReturnTask/',
  'returnedOrder/getOrderApplyReturnSalesmanReceiveAddr',
  'app/myClient/',
  'lht/app/workBench/',
  'lht/app/analysis/',
  'lht/product/findControlSalesDetails',
  'lht/product/salesProductPage',
  'lht/product/salesBuyersProductPage',
  'lht/websiteMsg/',
  'product/queryStockByPage',
  'product/handleStockParamRecords',
  'dictData/',
  'lht/warehouse/',
  'basicProduct/',
  'lht/productSearchRegistration/pageOutStockRegistration',
  'lht/productSearchRegistration/findRegistration',
  'lht/productSearchRegistration/getRegistrationDetails',
  'lht/productSearchRegistration/handleRegistration',
  'salesmanSupplierRel/lhtPageSupplierProductTotalNum',
  'salesmanInterestProduct/',
  'lht/Information/',
  'lht/front/',
  'team/',
  'userRelevanceUid/',
  'user/updateUserPassword',
  'smsQueue/',
  'app/productPopularize/page',
  'app/productPopularize/my',
  'app/productPopularize/get',
  'app/productPopularize/save',
  'app/productPopularize/month',
  'app/productPopularize/cart/pageBuyersCartList',
  'popularize/naturalSalesman/',
  'productPopularizeSettlement/',
  'district/',
  'lht/order/myPopPageOrderNumber',
  'lht/order/getOrderPageCount',
  'paramInf/',
  'user/front/findOrgSortAndStock',
  'userProductHistory/',
  'lc/',
  'lcWeb/',
]

/** Reports of what has been seen: they outlive the session, and nobody is told of their fate. */
export const isReport = (path: string) => path.includes('/userActiveLog/')

/** Whether the path only asks, as its name says: whoever has left the page needs no word of its failure. */
export const isQuestion = (path: string) => /\/(?:check|count|download|find|get|page|query)\w*$|(?:Count|Detail|List|Page)$/.test(path)

export const concernsCustomer = (path: string) =>
  !isReport(path) && !customerless.some(family => path.includes(`/${family}`))

let heard = ''

/** Notes what is being asked, for `hearConcern`. */
export const noteCall = (path: string) => { heard = path }

/** Asks, and tells whether the answer will be one for the served customer. */
export function hearConcern<Answer>(ask: () => Answer) {
  heard = ''
  const answer = ask()
  return { answer, isForCustomer: heard !== '' && concernsCustomer(heard) }
}

/** Gives the question whether those for whom the path is asked now are still the same. */
export function standingOf(path: string): () => boolean {
  if (isReport(path))
    return () => true
  const present = concernsCustomer(path) ? served : signedIn
  const asked = present.value
  return () => present.value === asked
}
