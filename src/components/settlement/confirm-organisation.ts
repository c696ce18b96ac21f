import { getOrgNameList } from '@/api/people/user'
import { inTurn } from '@/core/request/in-flight'
import { store } from '@/core/store'
import { behindMask } from '@/platform/dialogs/loading'
import { askOverPage } from '@/platform/dialogs/over-page'
import { pageStack } from '@/platform/pages'
import OrganisationQuestion from './OrganisationQuestion.vue'

/**
 * Asks whoever works for several organisations whether he orders for the right one.
 * `recheck` follows his answer, for which he may have taken his time.
 */
export async function confirmOrganisation(recheck = async () => true): Promise<boolean> {
  const asking = pageStack.top.value
  // Without an answer he orders where he is signed in.
  const organisations = await behindMask(inTurn(getOrgNameList)).then(({ data }) => data ?? [], () => [])
  if (organisations.length < 2)
    return true
  // Another page has nothing to do with it.
  if (pageStack.top.value !== asking)
    return false
  const name = organisations.find(({ currentOrg }) => currentOrg)?.orgName ?? store.organisation?.orgNm
  return Boolean(await askOverPage<boolean>(OrganisationQuestion, { name })) && recheck()
}
