import type { MaybeRefOrGetter } from 'vue'
import { computed, shallowReactive } from 'vue'
import { ignoreSecondTap, pageStack } from '../pages'
import { lastQuestion, openQuestions } from './open-questions'

interface Loading {
  /** What is on its way; it may change meanwhile. */
  title?: MaybeRefOrGetter<string>
  /** Keeps taps from the page. */
  mask?: boolean
  isInFront: () => boolean
}

const running = shallowReactive(new Set<Loading & { before: number }>())

/** What the page in front waits for. Who has left a page, or is led to another one, need not wait with it. */
const awaitedHere = computed(() => [...running].filter(({ isInFront }) => isInFront()))

/** What the indicator speaks of: the newest. */
export const shownLoading = computed(() => awaitedHere.value.at(-1))

/** A question that is asked meanwhile, such as whether to leave, can be answered. */
export const isMasked = computed(() =>
  awaitedHere.value.some(({ mask, before }) => mask && !openQuestions.value.some(turn => turn > before)))

async function show<Answer>(answer: Promise<Answer>, how: Loading): Promise<Answer> {
  const loading = { ...how, before: lastQuestion() }
  running.add(loading)
  try {
    return await answer
  }
  finally {
    running.delete(loading)
  }
}

function onPageInFront() {
  const page = pageStack.top.value
  return () => page === pageStack.top.value
}

/** Shows the page in front, or where `isInFront` says, that something is coming, until it has come. */
export const whileLoading = <Answer>(answer: Promise<Answer>, title?: MaybeRefOrGetter<string>, isInFront = onPageInFront()) =>
  show(answer, { title, isInFront })

/**
 * Keeps the page from being tapped until the answer is there, save on what leads out of it. However fast that is, a double
 * tap counts once, and its second half hits nothing that has come meanwhile.
 */
export function behindMask<Answer>(
  answer: Promise<Answer>,
  title?: MaybeRefOrGetter<string>,
  isInFront = onPageInFront(),
): Promise<Answer> {
  if (isInFront())
    ignoreSecondTap()
  return show(answer, { title, mask: true, isInFront })
}
