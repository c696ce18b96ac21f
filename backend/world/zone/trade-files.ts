import type { YesNo } from '../../../src/records/app/page.ts'
import { zoneCompanies } from './companies.ts'

/** How a company stands with one that it wants to buy from. */
export interface TradeFile {
  /** Whether it has an account there. */
  isDocumentation: YesNo
  licenseStatus: 'LACK' | 'EXPIRE' | 'WAIT_APPROVE' | 'NORMAL'
  /** The licences that are missing or have ended. */
  licenseNms: string[]
}

const inOrder: TradeFile = { isDocumentation: 'Y', licenseStatus: 'NORMAL', licenseNms: [] }

/** What is the matter at every tenth company, counted from the seventh. */
const troubles: Partial<Record<number, TradeFile>> = {
  6: { ...inOrder, isDocumentation: 'N' },
  7: { ...inOrder, licenseStatus: 'LACK', licenseNms: ['药品经营许可证', '质量保证协议'] },
  8: { ...inOrder, licenseStatus: 'EXPIRE', licenseNms: ['营业执照'] },
  9: { ...inOrder, licenseStatus: 'WAIT_APPROVE' },
}

/** What a seller's office has on file about every other company. */
export const tradeFileAt = (seller: string): TradeFile =>
  troubles[zoneCompanies.findIndex(({ orgId }) => orgId === seller) % 10] ?? inOrder

/** Why nobody can order from a company, at whatever price; nothing when it sells. */
export function tradeObstacle(seller: string): string | undefined {
  const { isDocumentation, licenseStatus, licenseNms } = tradeFileAt(seller)
  if (isDocumentation !== 'Y') return '请先在该公司建档后进行采购'
  const names = licenseNms.join('/')
  return {
    LACK: `您缺失${names}，请上传后进行采购`,
    EXPIRE: `您提供的${names}已过期，请更新后进行采购`,
    WAIT_APPROVE: '您的资质待审核，审核通过后可采购',
    NORMAL: undefined,
  }[licenseStatus]
}

export const mayBuyFrom = (seller: string) => !tradeObstacle(seller)
