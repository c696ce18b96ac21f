/*
 * Looks up customers, accounts and credit figures for a credit application and checks the
 * application before it goes on. Searches and figures run through `grab`, which hands back the
 * bare `RESPONSE` or throws. Questions about a running approval run through `ask` instead, because
 * there an empty answer is a valid result. A caller goes from name to customer, from customer to
 * account and from account to figures, passing the same asker along each time.
 */
import type {
  CreditCustomer,
  CreditRecord,
  CreditValidation,
  ErpClient,
  GrabDataResponse,
  InApproval,
  SecondaryAccount,
} from '@/records/customers/credit-application'
import type { YesNo } from '@/records/app/page'
import { approvalRequest, askApproval, refusalOf } from '@/core/request/approval-client'
import { failureTeller } from '@/core/request/failure-teller'

/** Credit figures come from the credit centre or from the ERP; each call says which one it is about. */
const ask = <Data>(name: string, data: object) =>
  askApproval<Data>(`/openApi/process/credit/grabData/${name}`, { data: { isMobile: true, ...data } })

/** Customers, accounts and figures; an answer without them is a failure. */
async function grab<Row = CreditRecord>(name: string, data: object) {
  // Made before the request starts, then handed to `refusalOf` should the answer turn out to hold
  // no rows.
  const tell = failureTeller(true)
  const { data: answer } = await ask<Partial<GrabDataResponse<Row>> | null>(name, data)
  // Catches a null answer as well as one whose `RESPONSE` is missing or null. An empty list is
  // truthy and passes, so a search without hits does not throw here.
  if (!answer?.RESPONSE)
    throw refusalOf(answer, tell)
  return answer.RESPONSE
}

/**
 * Tells the approval service which source to ask. It is spread after the asker, so an `instanceId`
 * on the asker would be overwritten.
 */
const centre = { instanceId: 'BPM2INCAZT' }
const erp = { instanceId: 'BPM2INCAPF' }

/** Who asks, and for which branch company. */
interface Asker { company: string, userId: string }

/** The branch company of a post. */
export const getOrg = (post: { orgId: string, userId: string, instanceId: string }) =>
  ask<{ COMPANYCODE: string, NAME: string }[] | null>('getOrg', post)

export const findCreditCustomers = (asker: Asker, clientName: string) =>
  grab<CreditCustomer>('getCDPCreditInfo', { ...asker, ...centre, clientName, type: '1' })

export interface CustomerAccounts { ISOPENED: string, CHILD_TABLE_LIST?: SecondaryAccount[] }

/**
 * Needs a row from `findCreditCustomers`: its name and code are sent together with type '2', and
 * the rest of the row stays behind.
 */
export const findCustomerAccounts = (asker: Asker, { CUSTOMERCODE, CUSTOMERNAME }: CreditCustomer) =>
  grab<CustomerAccounts>('getCDPCreditInfo', { ...asker, ...centre, clientName: CUSTOMERNAME, clientCode: CUSTOMERCODE, type: '2' })

interface AccountKey { clientCode: string, creditAccountType: string }

export const findAccountFigures = (asker: Asker, account: AccountKey) =>
  grab('getCDPCreditInfo', { ...asker, ...centre, ...account, type: 3 })

/**
 * Does not use `grab`: null is an expected answer here and must not be thrown as a failure. The
 * result is still wrapped, with the application under `data`.
 */
export const getCDPCreditProcessInApprove = (asker: Asker, account: AccountKey) =>
  ask<InApproval | null>('getCDPCreditProcessInApprove', { ...asker, ...centre, ...account })

export const getCreditProcessInApprove = (asker: Asker, clientCode: string) =>
  ask<InApproval | null>('getCreditProcessInApprove', { ...asker, ...erp, sourceSystem: '', clientCode })

export const findErpClients = (asker: Asker, clientName: string) =>
  grab<ErpClient>('getCustom', { ...asker, ...erp, sourceSystem: '', clientName, type: '1' })

/**
 * Repeats the operation of `findErpClients` with the code added and type '2', and gets rows of the
 * same shape back.
 */
export const findErpAccounts = (asker: Asker, { CLIENTCODE, CLIENTNAME }: ErpClient) =>
  grab<ErpClient>('getCustom', { ...asker, ...erp, sourceSystem: '', clientName: CLIENTNAME, clientCode: CLIENTCODE, type: '2' })

export const getCustomInfo = (asker: Asker, { CLIENTCODE, CLIENTNAME }: ErpClient) =>
  grab('getCustomInfo', { ...asker, ...erp, sourceSystem: '', clientCode: CLIENTCODE, clientName: CLIENTNAME })

/** What the last application for an account said. */
export const getAccountInfo = (asker: Asker, account: AccountKey) =>
  grab('getCustomInfo', { ...asker, ...centre, ...account, type: '3' })

/** Judged by `flag`; it has no status. */
export const validateApplyCredit = async (application: CreditValidation) =>
  (await approvalRequest<{ flag?: boolean | number | string | YesNo, msg?: string } | null>('/openApi/process/credit/validateApplyCredit', {
    isQuestion: true,
    data: application,
  })).data ?? {}
