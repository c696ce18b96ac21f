import type { InquireOrgVo } from '@/records/zone/zone-inquiry'
import { $parseFloat } from '@/core/util/amount'

/** How many companies one inquiry may go to. */
export const mostCompanies = 5

type Company = Pick<InquireOrgVo, 'orgId'>

/** The chosen companies after a tap on one; nothing when there is no room for it. */
export function withCompany(chosen: string[], orgId: string): string[] | undefined {
  if (chosen.includes(orgId))
    return chosen.filter(other => other !== orgId)
  return chosen.length < mostCompanies ? [...chosen, orgId] : undefined
}

export const isEveryChosen = (companies: Company[], chosen: string[]) =>
  companies.length > 0 && companies.every(({ orgId }) => chosen.includes(orgId))

/** All of them, as many as may be asked; or none, when all are chosen already. */
export const withEvery = (companies: Company[], chosen: string[]): string[] =>
  isEveryChosen(companies, chosen) ? [] : companies.slice(0, mostCompanies).map(({ orgId }) => orgId)

/** The server may write "1,000". */
export const hasStock = ({ stock }: Pick<InquireOrgVo, 'stock'>) => $parseFloat(stock) > 0
