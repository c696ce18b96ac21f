import { findTeamByLeaderId } from '@/api/people/team'
import { findResourceByLoginUser, getFrontUserInfoVoRequest, getOrgNameList } from '@/api/people/user'
import { $getOrgId } from '@/core/session/role'
import { useRecord } from '@/core/lists/record'
import { followSession } from '@/core/signing-in/switch-organisation'
import { store } from '@/core/store'
import { identityOf } from './identity'

/** Fetches the user's record anew for the whole app, which follows him into the organisation where he is by now. */
export async function refreshUser(): Promise<void> {
  const { data } = await getFrontUserInfoVoRequest()
  if (data.defaultOrg.orgId !== $getOrgId())
    return followSession()
  store.setisOverstockSales(data.defaultOrg.isOverstockSales)
  // The record kept since the login also holds what this answer leaves out.
  store.changeUserInfo({ ...store.userInfo, ...data })
}

/** Finds out whether the user may work for several organisations. */
export async function refreshOrganisations(): Promise<void> {
  const { data } = await getOrgNameList()
  // An empty answer tells nothing, since everybody works for at least one organisation. He is asked again before he orders.
  store.hasSeveralOrganisations = data?.length ? data.length > 1 : undefined
}

/** Fetches the team that the user leads, if he does. */
export async function refreshTeam(): Promise<void> {
  const salesmanId = store.userInfo && identityOf(store.userInfo).salesmanId
  if (salesmanId)
    store.setTeamInfo((await findTeamByLeaderId({ salesmanId })).data)
}

/** Whether the user leads a team, for pages where its leader decides. */
export function useTeam() {
  const team = useRecord(async () => {
    if (!store.teamInfo)
      await refreshTeam()
    return { data: { isLeader: store.teamInfo?.isLeader === 'Y' } }
  })
  void team.refresh()
  return team
}

/** Fetches what the user may do, and keeps it for the whole app. */
export async function findRights() {
  const answer = await findResourceByLoginUser()
  const pages = answer.data?.[0]?.children ?? []
  store.updateRole(pages)
  return { ...answer, data: pages }
}
