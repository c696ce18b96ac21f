import type { PanelStops } from '@/components/map/panel'
import { toPx } from '@/platform/screen'

/** The first is the highest that a drag reaches. Where the screen is wide, its height shares itself out as on a phone. */
export function panelStops({ width, height }: { width: number, height: number }): PanelStops {
  if (width >= 700)
    return { highest: height * 0.27, open: height * 0.3, closed: height * 0.68 }
  // On the smallest phones the closed panel still shows its head.
  return { highest: toPx(410), open: toPx(460), closed: Math.min(toPx(1050), height - toPx(180)) }
}
