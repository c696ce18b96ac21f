import { shallowReactive } from 'vue'

/** By their turn. Counted, since `:has` in a style would look through the whole page at each new row of a list. */
export const openQuestions = shallowReactive(new Set<number>())

let lastTurn = 0
export const lastQuestion = () => lastTurn

/** Gives the function to call once it has closed. */
export function questionOpened() {
  const turn = ++lastTurn
  openQuestions.add(turn)
  return () => { openQuestions.delete(turn) }
}
