import { watch } from 'vue'
import { Failure } from '@/platform/failure'
import { askAndClassify, customerKey, trackValidity } from './for-whom'

/** Why a call was held back or cut off without an answer the caller could use. Pages need not tell the user. */
export class CallDropped extends Error {
  constructor(
    /**
     * "outdated": it was meant for a user, an organisation or a customer who is no longer the present one, and has not
     * been sent. "cut off": it has been, so it may have arrived.
     */
    readonly reason: 'already in flight' | 'no session' | 'session ended' | 'outdated' | 'cut off',
    /** Resolves when the call that was in the way has ended. */
    readonly freeAgain?: Promise<void>,
  ) {
    super(reason)
  }
}

/** The user has given up a step on the page, and is still there. */
class GivenUp extends CallDropped {
  constructor() { super('cut off') }
}

/** Nothing has left the phone, and another try may do. */
export class NeverSent extends Failure {}

interface Call {
  path: string
  /** The page instance that waits for it, if any still does; a page opened twice counts twice. */
  asker?: number
  isQuestion: boolean
  isStillValid: () => boolean
  cutOff: AbortController
  ended: Promise<void>
}

const running = new Set<Call>()

let changes = 0
/** How many changes have ended, with an answer or without. When it grows, answers to earlier questions may be out of date. */
export const changesEnded = () => changes
export const noteChange = () => { changes += 1 }

/** Registers a call until `leave` is called. Throws a CallDropped while the same page still waits for an answer of the same path. */
export function registerCall(path: string, asker: number, isQuestion = false, unwanted?: AbortSignal) {
  unwanted?.throwIfAborted()
  for (const call of running) {
    if (call.path === path && call.asker === asker)
      throw new CallDropped('already in flight', call.ended)
  }
  const cutOff = new AbortController()
  unwanted?.addEventListener('abort', () => cutOff.abort(unwanted.reason))
  let end = () => {}
  const ended = new Promise<void>((resolve) => { end = resolve })
  const call: Call = { path, asker, isQuestion, isStillValid: trackValidity(path), cutOff, ended }
  running.add(call)
  return {
    /** Aborted when the user, the organisation or the customer changes before the answer comes, or nobody wants it any more. */
    signal: cutOff.signal,
    leave() {
      running.delete(call)
      end()
    },
  }
}

/** Calls for a former user, organisation or customer are aborted, so that no page or store takes their answers. */
watch(customerKey, () => {
  for (const call of [...running].filter(call => !call.isStillValid())) {
    running.delete(call)
    call.cutOff.abort(new CallDropped('cut off'))
  }
}, { flush: 'sync' })

/** What ends the questions that may not be sent yet, by the page that asks them. */
const held = new Set<{ asker: number, end: (reason: CallDropped) => void }>()

/** Holds a question back until it may be sent, or its page lets it go. */
export function holdBack(asker: number, mayBeSent: Promise<void>): Promise<void> {
  return new Promise((resolve, reject) => {
    const question = { asker, end: reject }
    held.add(question)
    void mayBeSent.then(resolve, reject).finally(() => held.delete(question))
  })
}

/**
 * Ends the questions of a page whose user has given up waiting, so that it may ask the same again at once. Its changes go on, for
 * the server may have carried them out.
 */
export function letGo(page: { id: number, isClosed: () => boolean }) {
  const reason = page.isClosed() ? new CallDropped('cut off') : new GivenUp()
  for (const question of held) {
    if (question.asker === page.id)
      question.end(reason)
  }
  for (const call of running) {
    if (call.asker !== page.id)
      continue
    call.asker = undefined
    if (call.isQuestion)
      call.cutOff.abort(reason)
  }
}

/** When another part of the page is already asking the same path, waits for its answer and asks then. */
export async function inTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask()
  }
  catch (reason) {
    if (!(reason instanceof CallDropped) || !reason.freeAgain)
      throw reason
    await reason.freeAgain
    return inTurn(ask)
  }
}

/** For what the page shows: when it ends along with a step that the user gives up, it is asked anew. */
export const askForPage = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  inTurn(ask).catch(reason => reason instanceof GivenUp ? askForPage(ask) : Promise.reject(reason))

/** Asks several questions at once. When the server refuses one, the others end: the user reads a single reason. */
export async function sideBySide<Answers extends unknown[]>(
  ...questions: { [Index in keyof Answers]: () => Promise<Answers[Index]> }
): Promise<Answers> {
  const others = new AbortController()
  try {
    return await Promise.all(questions.map(ask => inTurn(() => askAndClassify(ask, others.signal).answer))) as Answers
  }
  catch (reason) {
    others.abort(new CallDropped('cut off'))
    throw reason
  }
}
