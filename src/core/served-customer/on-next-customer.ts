import { watch } from 'vue'
import { store } from '../store'

/** Ends what was begun for the served customer when another one takes his place, but not when the first is chosen for it. */
export const onNextCustomer = (end: () => void) =>
  watch(() => store.selectCustomer?.ettleAccountId, (_, former) => former && end())
