/*
 * Compares the list of customers with what happens when the salesman chooses them. Customers are
 * listed by their state of approval, then each is chosen through selectBranch and the refused ones
 * are collected.
 */
import type { SelectCustomer } from '../../../src/records/customers/customer.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('a customer is listed where he can be served, and nowhere else', async () => {
  const ask = await phone().session('sales')
  const list = async (approveStat: string): Promise<SelectCustomer[]> =>
    (await ask('/lht/customer/pageSelectEttleAccount', { pageSize: 100, condition: { approveStat } })).data.records
  const serve = async ({ ettleAccountId, userId }: SelectCustomer) =>
    (await ask(`/app/member/user/selectBranch?ettleAccountId=${ettleAccountId}&buyersUserId=${userId}`)).code
  const refused = async (customers: SelectCustomer[]) => {
    // Promise.all returns the codes in the order of the customers, so the index joins the two.
    const codes = await Promise.all(customers.map(serve))
    return customers.filter((_, index) => codes[index] !== '0').map(customer => customer.buyersId)
  }
  const waiting = await list('WAIT_APPROVE')
  expect(await refused(await list('APPROVE_SUCCESS')), 'the frozen one').toEqual(['b1012'])
  // Those who wait for approval are listed, but none can be served yet.
  expect(await refused(waiting)).toEqual(waiting.map(customer => customer.buyersId))
})
