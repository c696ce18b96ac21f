/*
 * Answers requests about a single customer, from his profile, addresses and recent orders to his
 * credit and coupons, and takes changes to his profile. The handlers first look the customer up
 * through customerOf or ownCustomer, then hand him or his id to functions that build the answer
 * from the stored data. The label catalogue stands apart, as it is asked for without a customer.
 */
import type { BuyersDetailsChange } from '../../../src/records/customers/customer-detail.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, ownCustomer } from '../../caller.ts'
import { usableCoupons } from '../../world/promotions/coupon-records.ts'
import { creditInfo } from '../../world/customers/credit.ts'
import { deliveryAddresses, detailRecord, recentStatistics } from '../../world/customers/customer-details.ts'
import { addLabel, changeProfile, customerLabels } from '../../world/customers/customer-profiles.ts'

/** All that the page about one customer shows. */
export const customerDetails = family()

customerDetails.get('/lht/customer/findBuyersDetails', (c) => {
  // Depends on who is asking, not on the customer, so it is added here and not in detailRecord.
  const isManufacturerFactory = caller(c).account.memberType === 'MANUFACTURER_SALESMAN' ? 'Y' : 'N'
  return ok({ ...detailRecord(c.get('world'), customerOf(c)), isManufacturerFactory })
})

customerDetails.get('/lht/customer/getBuyersAllAddrList', c => ok(deliveryAddresses(customerOf(c))))

customerDetails.get('/lht/customer/last30OrderStatistics', c => ok(recentStatistics(c.get('world'), customerOf(c))))

// This request names the customer by buyersNo instead of buyersId, hence the search with a
// condition of its own.
customerDetails.get('/credit/findByersCreditInfoList', c =>
  ok(creditInfo(c.get('world'), ownCustomer(c, customer => customer.buyersNo === c.req.query('buyersNo')))))

/** What he holds and can still use. */
customerDetails.post('/lht/customer/findBuyersAndCoupons', async (c) => {
  const query = await bodyOf<PageQuery<{ buyersId: string }>>(c)
  // The id is inside the condition of the body here, so it is handed to customerOf explicitly.
  const { buyersId } = customerOf(c, query.condition?.buyersId)
  return ok(pageOf(usableCoupons(c.get('world'), buyersId), query))
})

customerDetails.get('/lht/customer/findCustomerLabelList', c => ok(c.get('world').of(customerLabels)))

customerDetails.post('/lht/customer/saveCustomerLabel', async (c) => {
  caller(c)
  // A missing labelNm is passed on as an empty name, so addLabel gets a string to judge.
  addLabel(c.get('world'), (await bodyOf<{ labelNm: string }>(c)).labelNm ?? '')
  return ok()
})

/** The second is asked when an account has just been applied for. */
for (const path of ['/lht/customer/updateBuyersDetails', '/lht/customer/saveOrUpdateBuyersInfo']) {
  customerDetails.post(path, async (c) => {
    const change = await bodyOf<BuyersDetailsChange>(c)
    // The lookup has to come before the change: a customer of another salesman is refused here and
    // his profile stays as it was.
    const { buyersId } = customerOf(c, change.buyersId)
    changeProfile(c.get('world'), buyersId, change)
    return ok()
  })
}
