import { computed, shallowReactive } from 'vue'

/**
 * The open questions, numbered in the order in which they opened. They are counted here, since `:has` in a style would
 * search the whole page at each new row of a list.
 */
const open = shallowReactive(new Map<number, () => boolean>())

/** The numbers of those that the user can see. Questions of covered pages wait there. */
export const openQuestions = computed(() => [...open].filter(([, isInFront]) => isInFront()).map(([turn]) => turn))

let lastTurn = 0
export const lastQuestion = () => lastTurn

/** Gives the function to call once it has closed. */
export function questionOpened(isInFront: () => boolean) {
  const turn = ++lastTurn
  open.set(turn, isInFront)
  return () => { open.delete(turn) }
}
