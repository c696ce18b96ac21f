import type { Page } from '@/core/navigation'
import type { useUntilBack } from '@/core/sending/until-back'
import { getOrgNameList } from '@/api/people/user'
import { inTurn } from '@/core/request/in-flight'
import { store } from '@/core/store'
import OrganisationQuestion from './OrganisationQuestion.vue'

/**
 * Asks whoever works for several organisations whether he orders for the right one.
 * `recheck` follows his answer, for which he may have taken his time.
 */
export async function confirmOrganisation(
  page: Page,
  untilBack: ReturnType<typeof useUntilBack>,
  recheck = async () => true,
): Promise<boolean> {
  // Who has a choice may be elsewhere by now. Without an answer he orders where he is signed in.
  const organisations = store.hasSeveralOrganisations === false
    ? []
    : await untilBack(() => inTurn(getOrgNameList).then(({ data }) => data ?? [], () => []))
  if (organisations.length < 2)
    return true
  const name = organisations.find(({ currentOrg }) => currentOrg)?.orgName ?? store.organisation?.orgNm
  return Boolean(await page.askOverPage<boolean>(OrganisationQuestion, { name })) && recheck()
}
