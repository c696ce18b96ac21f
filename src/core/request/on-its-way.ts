import type { HttpTask } from '@/platform/http'
import { Failure } from '@/platform/failure'
import { storage } from '../storage'
import { store } from '../store'

/** By then a call has reached the server or never will. */
const longest = 60_000

/** The server may still be at it when the line has broken. */
const afterBreak = 7000

/** The phone's clock may jump meanwhile: how long these have taken is told by a timer. */
const ofThisRun = new Set<number>()

/**
 * What has been sent for the served customer and has not ended. The server does it for whom it serves by then, so nobody
 * else may be announced before. The phone remembers it: the app may be ended meanwhile, and started again.
 */
export const onItsWay = () =>
  (storage.get('onItsWay') ?? []).filter(({ sent }) => ofThisRun.has(sent) || Math.abs(Date.now() - sent) < longest)

function keep(calls: ReturnType<typeof onItsWay>) {
  try {
    storage.set('onItsWay', calls.length ? calls : undefined)
  }
  catch {
    // A full storage keeps no order from being sent.
  }
}

/**
 * Notes the call until it has ended. Only the waiting for it ends after `patience` or by `abort`: nobody would know the
 * end of what has been broken off.
 */
export function follow<Answer>({ promise }: HttpTask<Answer>, isAnnouncement: boolean, patience?: number): HttpTask<Answer> {
  const sent = Date.now() + Math.random()
  ofThisRun.add(sent)
  keep([...onItsWay(), { sent, buyer: isAnnouncement ? undefined : store.selectCustomer?.buyersNm }])
  const end = () => {
    ofThisRun.delete(sent)
    keep(onItsWay().filter(other => other.sent !== sent))
  }
  promise.then(end, () => setTimeout(end, afterBreak))
  setTimeout(end, longest)

  let abort = () => {}
  const givenUp = new Promise<never>((_, reject) => { abort = () => reject(new Failure('网络超时，请稍后再试')) })
  if (patience)
    setTimeout(abort, patience)
  return { promise: Promise.race([promise, givenUp]), abort }
}
