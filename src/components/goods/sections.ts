import { useResizeObserver, useThrottleFn } from '@vueuse/core'
import { ref } from 'vue'
import { windowSize } from '@/platform/screen'

/** Which section is being read, by the distances of the sections from the top of the screen. The last one may be too short to get there. */
export function sectionRead(tops: number[], windowHeight: number): number {
  const last = tops.length - 1
  return tops[last]! < windowHeight - 60 ? last : Math.max(0, tops.findLastIndex(top => top <= 100))
}

/** Where to look for what is out of sight. */
export function sideOf({ top, bottom }: Pick<DOMRect, 'top' | 'bottom'>, windowHeight: number): 'below' | 'above' | undefined {
  if (top > windowHeight - 100)
    return 'below'
  return bottom < -55 ? 'above' : undefined
}

type Place = HTMLElement | null

/** Follows the user through the sections of the page, the first of which is all of it. */
export function useSections(sections: () => Place[], setMeals: () => Place | undefined = () => undefined) {
  const activeTab = ref(0)
  const showNav = ref(false)
  const setMealsAre = ref<'below' | 'above'>()

  const look = useThrottleFn(() => {
    const places = sections().filter(place => place !== null)
    if (places.length < sections().length)
      return
    const tops = places.map(place => place.getBoundingClientRect().top)
    const { height: windowHeight } = windowSize()
    activeTab.value = sectionRead(tops, windowHeight)
    showNav.value = tops[0]! <= -100
    const block = setMeals()
    setMealsAre.value = block ? sideOf(block.getBoundingClientRect(), windowHeight) : undefined
  }, 150, true)
  // Pictures and answers that arrive late change where the sections below them are.
  useResizeObserver(() => sections()[0], look)

  const goTo = (place?: Place) => place?.scrollIntoView({ behavior: 'smooth' })
  return { activeTab, showNav, setMealsAre, look, changeTab: (index: number) => goTo(sections()[index]), toPackage: () => goTo(setMeals()) }
}
