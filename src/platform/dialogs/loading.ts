import type { MaybeRefOrGetter } from 'vue'
import { computed, shallowReactive } from 'vue'
import { noteAppearance, pageStack } from '../pages'
import { lastQuestion, openQuestions } from './open-questions'

interface Loading {
  /** What is on its way; it may change meanwhile. */
  title?: MaybeRefOrGetter<string>
  /** Keeps taps from the page. */
  mask?: boolean
  isInFront: () => boolean
}

const running = shallowReactive(new Set<Loading & { before: number }>())

/** What the page in front waits for. The indicators of other pages are not shown over it. */
const awaitedHere = computed(() => [...running].filter(({ isInFront }) => isInFront()))

/** What the indicator speaks of: the newest. */
export const shownLoading = computed(() => awaitedHere.value.at(-1))

/** Whether the page is covered. Not while a question is open over it, such as whether to leave: the user must be able to answer. */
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
 * Covers the page until the answer is there; only the ways back can still be tapped. The second tap of a double tap is
 * ignored, even when the answer comes between the two.
 */
export function behindMask<Answer>(
  answer: Promise<Answer>,
  title?: MaybeRefOrGetter<string>,
  isInFront = onPageInFront(),
): Promise<Answer> {
  if (isInFront())
    noteAppearance()
  return show(answer, { title, mask: true, isInFront })
}
