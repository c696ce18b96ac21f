import type { WebsiteMsg } from '../../../src/records/messages/message.ts'
import type { World } from '../world.ts'
import type { Addressee, News, NewsSource } from './news.ts'
import { messageTypes } from '../../../src/records/messages/message-types.ts'
import { subject } from '../subject.ts'
import { timeText } from '../time.ts'
import { afterSalesNews, complaintNews, licenceNews } from './customer-news.ts'
import { arrivalNews, restockNews, trackingNews } from './goods-news.ts'
import { isWanted, settingOf } from './message-settings.ts'
import { orderNews } from './order-news.ts'
import { purchaseNews } from './purchase-news.ts'

/** Everything that messages are raised about. Another subject adds its own source. */
const sources: NewsSource[] = [orderNews, purchaseNews, complaintNews, afterSalesNews, licenceNews, restockNews, arrivalNews, trackingNews]

interface Inbox {
  /** Newest first. */
  messages: (WebsiteMsg & { time: number })[]
  /** The keys of all news that he has heard of, or did not want to. */
  told: Set<string>
}

const inboxes = subject(() => new Map<string, Inbox>())

/** Since when there is news; everything before it is a memory. */
const beginning = subject(() => Date.now())

/** What a user finds when he first looks: the last messages of each type, most of them read. */
function memories(news: News[], began: number): (News & Pick<WebsiteMsg, 'isRead'>)[] {
  return Object.keys(messageTypes).flatMap(type => news.filter(entry => entry.type === type && entry.time < began).slice(0, 15)
    .map((entry, place) => ({ ...entry, isRead: place < 2 ? 'N' : 'Y' })))
}

/** The user's messages, with what has happened since somebody last looked. */
export function inboxOf(world: World, addressee: Addressee): Inbox['messages'] {
  const owner = `${addressee.loginId} ${addressee.orgId}`
  const known = world.of(inboxes).get(owner)
  const inbox: Inbox = known ?? { messages: [], told: new Set() }
  world.of(inboxes).set(owner, inbox)

  const setting = settingOf(world, addressee.loginId)
  const news = sources
    .flatMap(source => source(world, addressee))
    .filter(({ key }) => !inbox.told.has(key))
    .sort((one, other) => other.time - one.time)
  const began = world.of(beginning)
  const fresh = news.filter(({ time }) => known || time >= began).map(entry => ({ ...entry, isRead: 'N' as const }))
  for (const { key, ...entry } of [...fresh, ...known ? [] : memories(news, began)]) {
    if (isWanted(setting, entry.type))
      inbox.messages.push({ ...entry, msgId: `m${key.replaceAll(' ', '-')}`, sendDate: timeText(entry.time) })
  }
  for (const { key } of news) inbox.told.add(key)
  inbox.messages.sort((one, other) => other.time - one.time)
  return inbox.messages
}
