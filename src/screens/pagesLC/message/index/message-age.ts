import type { LcMsg } from '@/records/zone/zone-message'
import { getTime } from '@/core/util/dates'

const hour = 3600_000

/** Under which heading a message stands: the older it is, the more exactly it says when it came. */
export function ageHeading(createTime: string, now = new Date()): string {
  const time = getTime('timeStamp-13', createTime)
  const age = now.getTime() - time
  if (age < hour)
    return '刚刚'
  if (age < 2 * hour)
    return '1小时前'
  const isToday = new Date(time).toDateString() === now.toDateString()
  return age < 24 * hour && isToday ? createTime.split(' ')[1] ?? createTime : createTime
}

/** Messages with the same heading stand together; the first of them, named by its id, is the one that carries it. */
export function groupByAge(messages: readonly LcMsg[], now = new Date()): { rows: LcMsg[], headings: Map<string, string> } {
  const groups = new Map<string, LcMsg[]>()
  for (const message of messages) {
    const heading = ageHeading(message.createTime, now)
    groups.set(heading, [...groups.get(heading) ?? [], message])
  }
  return {
    rows: [...groups.values()].flat(),
    headings: new Map([...groups].map(([heading, [first]]) => [first!.msgId, heading])),
  }
}
