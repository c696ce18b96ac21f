import type { FormNodeOrgs } from '@/records/approval/approval-form'

const idsIn = (text?: string | null) => text?.split(',').filter(Boolean) ?? []

/** The organisations whose people may be chosen; none when all may. */
export const organisationsIn = ({ orgs, selectType, applyOrg }: FormNodeOrgs): string[] =>
  [...new Set([...idsIn(orgs), ...(idsIn(selectType).includes('1') ? idsIn(applyOrg) : [])])]
