import type { LcOrgProduct } from '@/records/zone/zone-offer'

/** What the page says at a tap: lines of text, with the names of licences that must catch the eye. */
export interface OfferMessage {
  lines: string[]
  licences?: string
}

/** What stands against ordering from a company, as a button says it, and more at a tap; nothing when all is in order. */
export function offerObstacle({
  isDocumentation,
  licenseStatus,
  licenseNms,
}: Pick<LcOrgProduct, 'isDocumentation' | 'licenseStatus' | 'licenseNms'>): { text: string, message?: OfferMessage } | undefined {
  if (isDocumentation !== 'Y')
    return { text: '未建档', message: { lines: ['请先在该公司建档后进行采购'] } }
  const licences = licenseNms?.join('/')
  switch (licenseStatus) {
    case 'LACK': return { text: '资质缺失', message: { lines: ['您缺失', '。请上传后进行采购'], licences } }
    case 'EXPIRE': return { text: '资质过期', message: { lines: ['您提供的', '已过期。请更新后进行采购'], licences } }
    case 'WAIT_APPROVE': return { text: '资质待审核' }
  }
}

/** Where the company may sell the goods, and what it grants with them. */
export const termsOf = ({ area, policy }: Pick<LcOrgProduct, 'area' | 'policy'>) =>
  ({ area: area ? `可销${area};` : '不可出省;', policy: policy ? `政策：${policy};` : '' })
