import type { MaybeRefOrGetter } from 'vue'
import type { Page } from '../pages'
import { computed, shallowReactive } from 'vue'
import { pageStack } from '../pages'
import { lastQuestion, openQuestions } from './open-questions'

export interface Loading {
  /** What is on its way; it may change meanwhile. */
  title?: MaybeRefOrGetter<string>
  /** Keeps taps from the page. */
  mask?: boolean
  /** Leaves the arrow in the page's head free: an iPhone has no other way back. */
  mayLeave?: boolean
}

const running = shallowReactive(new Set<Loading & { page?: Page, before: number }>())

/** What the page in front waits for. Who has left a page, or is led to another one, need not wait with it. */
const awaitedHere = computed(() => [...running].filter(({ page }) => page === pageStack.top.value))

/** What the indicator speaks of: the newest. */
export const shownLoading = computed(() => awaitedHere.value.at(-1))

/** A question that is asked meanwhile, such as whether to leave, can be answered. */
export const isMasked = computed(() =>
  awaitedHere.value.some(({ mask, before }) => mask && !openQuestions.value.some(turn => turn > before)))

export const mayLeave = computed(() => awaitedHere.value.every(({ mask, mayLeave }) => !mask || mayLeave))

/** Shows the page in front, or the given one, that something is coming, until it has come. */
export async function whileLoading<Answer>(answer: Promise<Answer>, how: Loading = {}, page = pageStack.top.value): Promise<Answer> {
  const loading = { ...how, page, before: lastQuestion() }
  running.add(loading)
  try {
    return await answer
  }
  finally {
    running.delete(loading)
  }
}

/** Within this time comes the second tap of a double tap. */
const doubleTap = 500

/** However fast the answer is, a double tap counts once, and its second half hits nothing that has come meanwhile. */
function absorbSecondTap() {
  const cover = document.createElement('div')
  cover.style.cssText = 'position: fixed; z-index: 10001; inset: 0'
  document.body.append(cover)
  setTimeout(() => cover.remove(), doubleTap)
}

/** Keeps the page from being tapped until the answer is there. */
export function behindMask<Answer>(
  answer: Promise<Answer>,
  title?: MaybeRefOrGetter<string>,
  page = pageStack.top.value,
): Promise<Answer> {
  if (page === pageStack.top.value)
    absorbSecondTap()
  return whileLoading(answer, { title, mask: true }, page)
}
