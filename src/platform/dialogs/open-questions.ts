import type { Page } from '../pages'
import { computed, shallowReactive } from 'vue'
import { pageStack } from '../pages'

/** By their turn, with the page that asks. Counted, since `:has` in a style would look through the whole page at each new row of a list. */
const open = shallowReactive(new Map<number, Page | undefined>())

/** The turns of those that can be seen: what a page beneath asks waits there. */
export const openQuestions = computed(() =>
  [...open].filter(([, page]) => !page || page === pageStack.top.value).map(([turn]) => turn))

let lastTurn = 0
export const lastQuestion = () => lastTurn

/** Gives the function to call once it has closed. */
export function questionOpened(page?: Page) {
  const turn = ++lastTurn
  open.set(turn, page)
  return () => { open.delete(turn) }
}
