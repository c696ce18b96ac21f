/*
 * Serves the label catalogue and lets the signed-in salesman add a label or change the profile of
 * a customer. The handlers read the world from the request and leave the change itself to addLabel
 * and changeProfile.
 */
import type { BuyersDetailsChange } from '../../src/records/customer-detail.ts'
import { ok } from '../answer.ts'
import { bodyOf, caller, family, ownCustomer } from '../caller.ts'
import { addLabel, changeProfile, customerLabels } from '../world/customer-profiles.ts'

export const customerDetails = family()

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
    const { buyersId } = ownCustomer(c, customer => customer.buyersId === change.buyersId)
    changeProfile(c.get('world'), buyersId, change)
    return ok()
  })
}
