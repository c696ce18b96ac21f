import type { InjectionKey, Ref } from 'vue'

/** What `STabs` shares with its tabs. */
interface TabStrip {
  /** In the order in which they were created. */
  tabs: symbol[]
  /** The place of the active one among them. */
  active: Ref<number>
  styleOf: (isActive: boolean) => { width?: string | number, color: string }
}

export const tabStrip: InjectionKey<TabStrip> = Symbol('tabStrip')

/** Scrolls the active title to the middle and puts the underline under its middle; all in px from the row's start. */
export function centre(barWidth: number, title: { left: number, width: number }, lineScale: number) {
  const lineWidth = title.width * lineScale
  return {
    scrollLeft: title.left - (barWidth - title.width) / 2,
    lineWidth,
    lineLeft: title.left + (title.width - lineWidth) / 2,
  }
}
