import { tellBrokenOff } from '@/core/sending/in-doubt'
import { $switchTab2Index, setRoleTabbar } from '@/core/tabs'

/** Leaves the login page for the tabs of the user's role. */
export async function loginSuccess(loginId: string) {
  setRoleTabbar()
  // Names this run for the activity log, which the login page does without.
  void import('@/core/visits/activity-log').then(({ createCycleId }) => createCycleId(loginId)).catch(() => {})
  await $switchTab2Index()
  void tellBrokenOff()
}

/** Fetches the tab shell while the server still thinks about the login. */
export const prepareTabs = () => void import('../../tab-bar/index.vue').catch(() => {})
