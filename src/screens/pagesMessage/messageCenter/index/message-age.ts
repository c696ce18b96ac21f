import type { WebsiteMsg } from '@/records/message'

const threeDays = 259_200_000

/** The first message that is older than three days; a date that cannot be read counts as old. */
export const firstOldMessage = (messages: readonly WebsiteMsg[], now: number): WebsiteMsg | undefined =>
  messages.find(({ sendDate }) => !(new Date(sendDate?.replaceAll('-', '/')).getTime() >= now - threeDays))
