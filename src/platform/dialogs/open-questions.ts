import { computed, shallowReactive } from 'vue'

/** By their turn. Counted, since `:has` in a style would look through the whole page at each new row of a list. */
const open = shallowReactive(new Map<number, () => boolean>())

/** The turns of those that can be seen: what a page beneath asks waits there. */
export const openQuestions = computed(() => [...open].filter(([, isInFront]) => isInFront()).map(([turn]) => turn))

let lastTurn = 0
export const lastQuestion = () => lastTurn

/** Gives the function to call once it has closed. */
export function questionOpened(isInFront: () => boolean) {
  const turn = ++lastTurn
  open.set(turn, isInFront)
  return () => { open.delete(turn) }
}
