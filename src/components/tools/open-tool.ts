/*
 * Opens the page of a tool, first asking for a customer where the tool needs one and stopping when
 * none is given.
 */
import type { ToolEntry } from '@/records/people/tool'
import { $navigateTo } from '@/core/navigation'
import { askForCustomer } from '@/core/served-customer/ask-for-customer'
import { $getOrgId } from '@/core/session/role'
import { store } from '@/core/store'
import { needsCustomer, toolAddress } from './tool-address'

export async function openTool(tool: ToolEntry, { fromHome = true } = {}): Promise<void> {
  if (needsCustomer(tool) && !await askForCustomer())
    return
  // Built after the wait above, so that it reads the store as it is by then.
  const url = toolAddress(tool, {
    customer: store.selectCustomer,
    teamId: store.teamInfo?.teamId,
    teamNm: store.userInfo?.teamNm,
    orgId: $getOrgId(),
    fromHome,
  })
  // `team` has no address without a team id, and then nothing opens.
  if (url)
    await $navigateTo({ url, title: fromHome ? undefined : tool.label })
}
