/*
 * Makes three credit applications and one draft for customers of one salesman. Both lists start
 * from the same selection, the first three customers for the applications and the fourth for the
 * draft, so no customer is in both. One function fills in the form from the customer's account and
 * figures, and the callers add the number and decisions or the name. Customers must be in the
 * world before either list is asked for.
 */
import type { CreditApplication, KeptForm } from '../../world/approval/applications.ts'
import type { Customer } from '../../world/customers/customers.ts'
import type { World } from '../../world/world.ts'
import { creditApplications, creditDrafts } from '../../world/approval/applications.ts'
import { accountsOf, figuresOf } from '../../world/approval/customer-figures.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { starts } from '../../world/subject.ts'
import { dateText, DAY, midnight, timeText } from '../../world/time.ts'
import { hour } from '../moments.ts'

const days = 30

/** Asks for 5000 yuan beyond the limit, for thirty days. */
function formOf(world: World, customer: Customer, age: number): KeptForm {
  // The first account is taken without a check, so the customer must have one.
  const account = accountsOf(world, customer)[0]!
  const created = midnight(age) + 10 * hour
  // With a limit of 20000 and a debt of 18000, approved is 25000 and the APPLYMONEY below is 7000:
  // the new limit less what is already owed.
  const approved = Number(account.limit) + 5000
  // The form holds only text, so numbers become strings and missing figures become empty ones.
  const texts = Object.entries(figuresOf(world, customer, account)).map(([name, value]) => [name, String(value ?? '')])
  // The figures are spread first, so the fields written out below win where names coincide. The
  // credit ends days - 1 after the start, at the last second, because the first day counts as one
  // of the thirty.
  return {
    id: `sl-${customer.buyersId}`,
    processName: 'CDPApproveCreditProcess',
    userId: 'MX0001',
    postId: `${customer.orgId}-1`,
    subject: [customer.buyersNo, customer.buyersNm, account.name, organisationOf(customer.orgId).merchantNm, '超信申请'].join('--'),
    created,
    data: {
      ...Object.fromEntries(texts),
      CLIENTCODE: customer.buyersNo,
      CLIENTNAME: customer.buyersNm,
      CREDITACCOUNTCODE: account.code,
      CREDITACCOUNTNAME: account.name,
      ORGID: customer.orgId,
      ISINCAMG: '否',
      APPLYMONEY: (approved - Number(account.debt)).toFixed(2),
      APPLYLDDAYS: String(days),
      APPROLIMIT: approved.toFixed(2),
      APPRODAYS: String(days),
      CREDITSTARTDATE: timeText(created),
      CREDITENDDATE: `${dateText(created + (days - 1) * DAY)} 23:59:59`,
      MORTGAGE: '否',
      REASON: `该客户批准授信天数为${days}天，累计欠款金额${account.debt}元`,
      VISITDATE: dateText(created),
      RETURNSHARE: '0.8',
      CONTACT: 'MX0001',
      RECORDUSER: '沈知夏',
      RECORDDATE: timeText(created),
      BUSINESSUNIT: '销售部',
    },
  }
}

/**
 * A credit of 0 counts as none. Only the first salesman in the list is compared, so the order of
 * salesmanIds matters here.
 */
const withCredit = (world: World) =>
  [...world.customers.values()].filter(customer => customer.orgId === '1001'
    && customer.salesmanIds[0] === 's1'
    && customer.credit
    && !['b1001', 'b1002', 'b1003'].includes(customer.buyersId))

/** One in every state, of the first customers with credit that nothing else is the matter with. */
starts(creditApplications, (world) => {
  const agreed = { result: '同意' as const, reason: '同意' }
  // One list for each application: agreed once, refused at the second step, and agreed by all
  // three. The slice below must not take more customers than there are lists.
  const decisions: Omit<CreditApplication['decisions'][number], 'time'>[][] = [
    [agreed],
    [agreed, { result: '不同意', reason: '近三个月回款不足，请先催收到期货款' }],
    [agreed, { ...agreed, reason: '客户回款稳定，同意临时授信' }, agreed],
  ]
  return withCredit(world).slice(0, 3).map((customer, index) => {
    // The applications are 2, 11 and 20 days old.
    const form = formOf(world, customer, index * 9 + 2)
    // Decisions follow every eight hours after ten in the morning: at 18:00, then at 2:00 and
    // 10:00 the next day.
    return {
      ...form,
      number: `CX${String(index + 1).padStart(6, '0')}`,
      decisions: decisions[index]!.map((decision, step) => ({ ...decision, time: form.created + (step + 1) * 8 * hour })),
    }
  })
})

// With fewer than four matching customers the slice is empty and there is no draft. The id
// replaces the one made by formOf.
starts(creditDrafts, world => withCredit(world).slice(3, 4).map((customer) => {
  const form = formOf(world, customer, 1)
  return { ...form, id: 'cg-1', name: `${customer.buyersNm}季末备货` }
}))
