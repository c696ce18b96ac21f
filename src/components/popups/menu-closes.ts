import type { Ref } from 'vue'
import { onClickOutside, useEventListener } from '@vueuse/core'
import { watch } from 'vue'
import { noteAppearance, useBackCloses } from '@/platform/pages'

/**
 * A small menu beside its button closes with a tap elsewhere, by the way back, or when the user scrolls. A list that
 * moves by itself, because something in it has come or gone, leaves it open.
 */
export function useMenuCloses(menu: Readonly<Ref<HTMLElement | null>>, opened: Readonly<Ref<unknown>>, close: () => void) {
  watch(opened, noteAppearance)
  onClickOutside(menu, (tap) => {
    if (!opened.value)
      return
    tap.stopPropagation() // whatever lies there is not meant
    close()
  })
  useBackCloses(() => Boolean(opened.value), close)
  // Each order of a list has such a menu: only an open one listens to the finger.
  useEventListener(() => opened.value ? document : null, ['touchmove', 'wheel'], close, { capture: true, passive: true })
}
