import { getOrgNameList } from '@/api/people/user'
import { inTurn } from '@/core/request/in-flight'
import { store } from '@/core/store'
import { behindMask } from '@/platform/dialogs/loading'
import { askOverPage } from '@/platform/dialogs/over-page'
import OrganisationQuestion from './OrganisationQuestion.vue'

/** Asks whoever works for several organisations whether he orders for the right one. `recheck` follows his answer, for which he may have taken his time. */
export async function confirmOrganisation(recheck = async () => true): Promise<boolean> {
  // Without an answer he orders where he is signed in.
  const organisations = await behindMask(inTurn(getOrgNameList)).then(({ data }) => data ?? [], () => [])
  if (organisations.length < 2)
    return true
  const name = organisations.find(({ currentOrg }) => currentOrg)?.orgName ?? store.organisation?.orgNm
  return Boolean(await askOverPage<boolean>(OrganisationQuestion, { name })) && recheck()
}
