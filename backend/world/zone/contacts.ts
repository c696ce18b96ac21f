/*
 * Derives a company's name and contact from its place in `zoneCompanies`, so reordering that list
 * changes who is called and at which number.
 */
import { zoneCompanies } from './companies.ts'

const surnames = [...'林沈陆顾江叶苏温许程简薛阮祝骆']

const placeOf = (orgId: string) => zoneCompanies.findIndex(company => company.orgId === orgId)

export const tradeNameOf = (orgId: string) => zoneCompanies[placeOf(orgId)]?.name ?? ''

/** Whom the other companies call. */
export function contactOf(orgId: string) {
  const place = placeOf(orgId)
  return { name: `${surnames[place % surnames.length]}经理`, mobile: `199000${20001 + place}` }
}
