import { ref } from 'vue'

/** Counted, since `:has` in a style would look through the whole page at each new row of a list. */
export const openQuestions = ref(0)
