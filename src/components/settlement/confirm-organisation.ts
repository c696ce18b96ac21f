import type { Page } from '@/core/navigation'
import type { useUntilBack } from '@/core/sending/until-back'
import { getOrgNameList } from '@/api/people/user'
import { inTurn } from '@/core/request/in-flight'
import { store } from '@/core/store'
import OrganisationQuestion from './OrganisationQuestion.vue'

/**
 * Asks a user who works for several organisations whether he orders for the right one. `recheck` runs after his answer: he
 * may have taken his time, and prices may have changed.
 */
export async function confirmOrganisation(
  page: Page,
  untilBack: ReturnType<typeof useUntilBack>,
  recheck = async () => true,
): Promise<boolean> {
  // A user with several organisations may have moved to another one on another phone. If the server doesn't answer, he
  // orders where he is signed in.
  const organisations = store.hasSeveralOrganisations === false
    ? []
    : await untilBack(() => inTurn(getOrgNameList).then(({ data }) => data ?? [], () => []))
  if (organisations.length < 2)
    return true
  const name = organisations.find(({ currentOrg }) => currentOrg)?.orgName ?? store.organisation?.orgNm
  return Boolean(await page.askOverPage<boolean>(OrganisationQuestion, { name })) && recheck()
}
