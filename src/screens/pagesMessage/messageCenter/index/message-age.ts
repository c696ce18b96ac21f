import type { WebsiteMsg } from '@/records/messages/message'

const threeDays = 259_200_000

/** How many messages stand before the first one that is older than three days; a date that cannot be read counts as old. */
export function countRecent(messages: readonly WebsiteMsg[], now: number): number {
  const firstOld = messages.findIndex(({ sendDate }) => !(new Date(sendDate?.replaceAll('-', '/')).getTime() >= now - threeDays))
  return firstOld < 0 ? messages.length : firstOld
}
