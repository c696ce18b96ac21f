import { onScopeDispose, ref } from 'vue'
import { onResize, windowSize } from '@/platform/screen'

/** The window's size in px, also after the device has been turned. */
export function useWindowSize() {
  const size = ref(windowSize())
  onScopeDispose(onResize((now) => { size.value = now }))
  return size
}
