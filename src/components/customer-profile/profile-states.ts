import type { BuyersQualifications } from '@/records/customers/customer-detail'

type QualificationTags = Partial<Record<BuyersQualifications['newLicenseStatus'], { text: string, tone: 'success' | 'warning' | 'danger' }>>

/** What is said of a customer's licences as a whole; nothing while they wait for approval. */
export const qualificationTags: QualificationTags = {
  LACK: { text: '资质缺失', tone: 'danger' },
  NORMAL: { text: '所有资质正常', tone: 'success' },
  ADVENT: { text: '资质临期', tone: 'warning' },
  EXPIRE: { text: '资质过期', tone: 'danger' },
  PART_EXPIRE: { text: '有资质过期', tone: 'warning' },
}

/** For promoters, who are told which licences are meant. */
export const promoterQualificationTags: QualificationTags = {
  ...qualificationTags,
  LACK: { text: '必要资质缺失', tone: 'danger' },
  EXPIRE: { text: '必要资质过期', tone: 'danger' },
}

/** A customer with a credit account may be granted more, unless the ERP has not told how it stands. */
export const mayAskForMore = (creditState: string) => creditState !== '查询失败' && creditState !== '未开户'
