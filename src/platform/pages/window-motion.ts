/*
 * Animates windows as they open and close, through hooks in the form that Vue's transitions
 * expect. Each hook plays the motion its window asks for and only then reports back, so a leaving
 * window stays in the document until its animation has ended. `moving` counts the animations under
 * way.
 */
import type { TransitionHooks } from 'vue'
import type { WindowStyle } from './window-style'
import { usePreferredReducedMotion } from '@vueuse/core'
import { ref } from 'vue'
import { noteAppearance } from './blind-tap'

const motions = {
  slide: { frames: { transform: ['translateX(100%)', 'none'] }, duration: 280, easing: 'cubic-bezier(0.2, 0.7, 0.3, 1)' },
  fade: { frames: { opacity: [0, 1] }, duration: 200, easing: 'ease' },
}

interface Motion {
  entering: () => WindowStyle['opening']
  leaving: () => WindowStyle['opening']
  entered: () => void
}

/** Moves windows in and out. `TransitionGroup` would measure all of them at each change, which costs more than a page. */
export function useWindowMotion({ entering, leaving, entered }: Motion) {
  const reducedMotion = usePreferredReducedMotion()
  const moving = ref(0)

  async function play(window: Element, opening: WindowStyle['opening'], direction: PlaybackDirection) {
    noteAppearance()
    // Returning early still resolves the promise, so `entered` and `remove` are called without an
    // animation too.
    if (opening === 'none' || reducedMotion.value === 'reduce')
      return
    const { frames, ...timing } = motions[opening]
    moving.value += 1
    // `finished` rejects when an animation is cancelled. Without the catch, `moving` would stay
    // too high and a leaving window would never be removed.
    await window.animate(frames, { ...timing, direction }).finished.catch(() => {})
    moving.value -= 1
  }

  const hooks: TransitionHooks<Element> = {
    mode: 'default',
    persisted: false,
    beforeEnter: () => {},
    enter: window => void play(window, entering(), 'normal').then(entered),
    leave: (window, remove) => void play(window, leaving(), 'reverse').then(remove),
    clone: () => hooks,
  }
  return { moving, hooks }
}
