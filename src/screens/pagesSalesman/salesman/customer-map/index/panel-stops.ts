import type { PanelStops } from '@/components/map/panel'
import { toPx } from '@/platform/screen'

/** The first is the highest that a drag reaches. Where the screen is wide, its height shares itself out as on a phone. */
export function panelStops({ width, height }: { width: number, height: number }): PanelStops {
  if (width >= 500) {
    // Where the screen is low, the buttons above the panel stay clear of the search.
    const least = toPx(260)
    return { highest: Math.max(least, height * 0.27), open: Math.max(least, height * 0.3), closed: height * 0.68 }
  }
  // On the smallest phones the closed panel still shows its head.
  return { highest: toPx(410), open: toPx(460), closed: Math.min(toPx(1050), height - toPx(180)) }
}
