import type { Ref } from 'vue'
import { computed, reactive, ref } from 'vue'

/** Where the upper edge of a list panel may stand, in pixels below that of the map. */
export interface PanelStops {
  /** No drag brings it higher. */
  highest: number
  open: number
  closed: number
}

/** A panel that follows a finger between its stops, and then opens or closes the way it was going. */
export function usePanel(stops: () => PanelStops, isOpen: Ref<boolean>) {
  const dragged = ref<number>()
  /** How far above its open place it has been left. */
  const raised = ref(0)
  const resting = computed(() => isOpen.value ? stops().open - raised.value : stops().closed)
  const edge = computed(() => dragged.value ?? resting.value)

  return reactive({
    edge,
    isDragged: computed(() => dragged.value !== undefined),
    /** Moves the panel with the finger. `travel`: how many pixels the finger has gone down since it took hold. */
    follow(travel: number) {
      const { highest, closed } = stops()
      dragged.value = Math.min(closed, Math.max(highest, resting.value + travel))
    },
    release(travel: number) {
      const isUp = travel < 0
      raised.value = isUp ? Math.max(0, stops().open - edge.value) : 0
      isOpen.value = travel === 0 ? isOpen.value : isUp
      dragged.value = undefined
    },
  })
}

export type Panel = ReturnType<typeof usePanel>
