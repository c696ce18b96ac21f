import { nextTick } from 'vue'

/** Place and size in the window once the view is up to date; undefined when the element is not there. */
export async function measure(element: () => Element | null | undefined): Promise<DOMRect | undefined> {
  await nextTick()
  return element()?.getBoundingClientRect()
}
