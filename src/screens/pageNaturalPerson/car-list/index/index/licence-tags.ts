import type { LicenseStatus } from '@/records/customers/customer'

type Tone = 'success' | 'warning' | 'danger'

/** What needs attention about a customer's licences as a whole. */
export const licenceTags: Partial<Record<LicenseStatus, { text: string, tone: Tone }>> = {
  LACK: { text: '资质缺失', tone: 'danger' },
  EXPIRE: { text: '资质过期', tone: 'danger' },
  ADVENT: { text: '资质临期', tone: 'warning' },
  WAIT_APPROVE: { text: '资质待审核', tone: 'warning' },
}
