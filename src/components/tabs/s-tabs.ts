import type { InjectionKey, Ref } from 'vue'

/** What the strip knows of one of its tabs. */
export interface TabInfo {
  title: string
  disabled: boolean
  /** Has been the active tab once. */
  isRender: boolean
}

export interface TabStrip {
  /** In the order in which the tabs were created; a tab's index is its place here. */
  tabs: TabInfo[]
  active: Readonly<Ref<number>>
  /** The tabs' content is their titles; there are no panes. */
  slotTitle: Readonly<Ref<boolean>>
  lazyRender: Readonly<Ref<boolean>>
  titleStyle: (isActive: boolean) => Record<string, string | undefined>
  navClick: (index: number) => void
}

export const tabStrip: InjectionKey<TabStrip> = Symbol('$tabs')

/** How wide a title is when `navPerView` of them fill the strip; undefined leaves the width to its text. */
export const titleWidth = (navPerView: number | string): string | undefined =>
  /^[1-9]\d*$/.test(String(navPerView)) ? `${100 / Number(navPerView)}%` : undefined

/** Scrolls the active title to the middle and puts the underline under its middle; all in px from the row's start. */
export function centre(barWidth: number, title: { left: number, width: number }, lineScale: number) {
  const lineWidth = title.width * lineScale
  return {
    scrollLeft: title.left - (barWidth - title.width) / 2,
    lineWidth,
    lineLeft: title.left + (title.width - lineWidth) / 2,
  }
}
