import { watch } from 'vue'
import { store } from '../store'

/** Calls `end` when the salesman stops serving a customer. It does nothing when he had none and chooses his first. */
export const onNextCustomer = (end: () => void) =>
  watch(() => store.selectCustomer?.ettleAccountId, (_, former) => former && end())
