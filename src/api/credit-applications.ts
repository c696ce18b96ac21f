/*
 * Looks up credit data for a credit application and has the filled-in application checked. The
 * steps feed each other: a search by name gives customers, a chosen customer gives his accounts,
 * and an account's codes give its figures or an application still in approval. The lookups go
 * through `ask`, while the final check calls `approvalRequest` directly. No state is kept here, so
 * the caller carries the asker and the chosen row from step to step.
 */
import type { CreditCustomer, CreditRecord, CreditValidation, ErpClient, GrabDataResponse, InApproval, SecondaryAccount } from '@/records/approval'
import type { YesNo } from '@/records/page'
import { approvalRequest, askApproval } from '@/core/request/approval-client'

/** Credit figures come from the credit centre or from the ERP; each call says which one it is about. */
const ask = <Data>(name: string, data: object) =>
  askApproval<Data>(`/openApi/process/credit/grabData/${name}`, { data: { isMobile: true, ...data } })

/**
 * Spread into a request, this decides which source answers. `getCDPCreditInfo` is sent with
 * `centre` and `getCustom` with `erp`, but `getCustomInfo` is used with both, so the operation
 * name alone does not tell the source.
 */
const centre = { instanceId: 'BPM2INCAZT' }
const erp = { instanceId: 'BPM2INCAPF' }

/** Who asks, and for which branch company. */
interface Asker { company: string, userId: string }

/** The branch company of a post. */
export const getOrg = (post: { orgId: string, userId: string, instanceId: string }) =>
  ask<{ COMPANYCODE: string, NAME: string }[] | null>('getOrg', post)

export const findCreditCustomers = (asker: Asker, clientName: string) =>
  ask<GrabDataResponse<CreditCustomer>>('getCDPCreditInfo', { ...asker, ...centre, clientName, type: '1' })

export interface CustomerAccounts { ISOPENED: string, CHILD_TABLE_LIST?: SecondaryAccount[] }

/**
 * Takes the customer's two fields out of the row, so that the rest of it is not sent along. Type
 * '2' goes with name and code, where the search before it sends '1' and a name only.
 */
export const findCustomerAccounts = (asker: Asker, { CUSTOMERCODE, CUSTOMERNAME }: CreditCustomer) =>
  ask<GrabDataResponse<CustomerAccounts>>('getCDPCreditInfo', { ...asker, ...centre, clientName: CUSTOMERNAME, clientCode: CUSTOMERCODE, type: '2' })

/**
 * The code alone does not single out an account; the account type belongs to the key.
 */
interface AccountKey { clientCode: string, creditAccountType: string }

export const findAccountFigures = (asker: Asker, account: AccountKey) =>
  ask<GrabDataResponse>('getCDPCreditInfo', { ...asker, ...centre, ...account, type: 3 })

export const getCDPCreditProcessInApprove = (asker: Asker, account: AccountKey) =>
  ask<InApproval | null>('getCDPCreditProcessInApprove', { ...asker, ...centre, ...account })

/**
 * The ERP is asked by customer code only, so this answer is not narrowed to one account type as
 * the credit centre's is.
 */
export const getCreditProcessInApprove = (asker: Asker, clientCode: string) =>
  ask<InApproval | null>('getCreditProcessInApprove', { ...asker, ...erp, sourceSystem: '', clientCode })

export const findErpClients = (asker: Asker, clientName: string) =>
  ask<GrabDataResponse<ErpClient>>('getCustom', { ...asker, ...erp, sourceSystem: '', clientName, type: '1' })

export const findErpAccounts = (asker: Asker, { CLIENTCODE, CLIENTNAME }: ErpClient) =>
  ask<GrabDataResponse<ErpClient>>('getCustom', { ...asker, ...erp, sourceSystem: '', clientName: CLIENTNAME, clientCode: CLIENTCODE, type: '2' })

export const getCustomInfo = (asker: Asker, { CLIENTCODE, CLIENTNAME }: ErpClient) =>
  ask<GrabDataResponse>('getCustomInfo', { ...asker, ...erp, sourceSystem: '', clientCode: CLIENTCODE, clientName: CLIENTNAME })

/** What the last application for an account said. */
export const getAccountInfo = (asker: Asker, account: AccountKey) =>
  ask<GrabDataResponse>('getCustomInfo', { ...asker, ...centre, ...account, type: '3' })

/** Judged by `flag`; it has no status. */
export const validateApplyCredit = async (application: CreditValidation) =>
  (await approvalRequest<{ flag?: boolean | number | string | YesNo, msg?: string }>('/openApi/process/credit/validateApplyCredit', { data: application })).data

export type { CreditRecord }
