import type { WebsiteMsgSetting } from '../../../src/records/messages/message.ts'
import type { World } from '../world.ts'
import { messageType } from '../../../src/records/messages/message-types.ts'
import { subject } from '../subject.ts'

/** By loginId, of those who have changed something. */
export const messageSettings = subject(() => new Map<string, WebsiteMsgSetting>())

export const settingOf = (world: World, loginId: string): WebsiteMsgSetting => world.of(messageSettings).get(loginId)
  ?? { websiteMsgSettingId: `set-${loginId}`, isOrder: 'Y', isProcureOrder: 'Y', isComplaint: 'Y', isAfterSales: 'Y', isLicense: 'Y' }

/** Whether the user wants messages of a type. Of goods he hears as long as he follows them. */
export function isWanted({ isOrder, isProcureOrder, isComplaint, isAfterSales, isLicense }: WebsiteMsgSetting, type: string): boolean {
  const wishes = {
    ORDER: isOrder,
    PURCHASE_ORDER: isProcureOrder,
    AFTER_SALES_ORDERS: type === 'COMPLAINT' ? isComplaint : isAfterSales,
    PRODUCT: 'Y',
    QUALIFICATIONS: isLicense,
  }
  return wishes[messageType(type).tile] === 'Y'
}
