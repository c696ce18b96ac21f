import type { YesNo } from '../../../src/records/page.ts'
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

export function mayBuyFrom(seller: string): boolean {
  const { isDocumentation, licenseStatus } = tradeFileAt(seller)
  return isDocumentation === 'Y' && licenseStatus === 'NORMAL'
}
