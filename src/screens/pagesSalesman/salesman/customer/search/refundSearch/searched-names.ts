import { ref } from 'vue'
import { storage } from '@/core/storage'

/** What was searched for on this phone, each text once, the latest last. */
export function useSearchedNames() {
  const names = ref(storage.list('searchFiledList'))

  function keep(kept: string[]) {
    names.value = kept
    storage.set('searchFiledList', kept)
  }

  return {
    names,
    add: (name: string) => keep([...names.value.filter(other => other !== name), name]),
    clear: () => keep([]),
  }
}
