import { watch } from 'vue'
import { store } from '../store'

/** Calls `end` when another customer takes the place of the served one. That somebody is chosen where nobody was served ends nothing. */
export const onNextCustomer = (end: () => void) =>
  watch(() => store.selectCustomer?.ettleAccountId, (_, former) => former && end())
