import type { Place } from '@/platform/phone/coordinates'
import { ref, shallowRef } from 'vue'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'
import { permissionState } from '@/platform/phone/permissions'
import { devicePosition } from '@/platform/phone/position'

/** Where the salesman is, once the phone has told. */
export function useSalesmanPosition() {
  const page = usePage()
  const place = shallowRef<Place>()
  /** The phone has not asked the salesman for his position yet, or he has refused. Then the page tells him what it is for. */
  const needsReason = ref(false)
  let isAnswered = false
  void permissionState('position').then((state) => { needsReason.value = state !== 'granted' && !isAnswered })

  /** The salesman's position; nothing when the phone doesn't give it. He is told so, unless it is asked for `byTheWay`. */
  async function locate({ byTheWay = false } = {}): Promise<Place | undefined> {
    try {
      const found = await devicePosition()
      // Pages watch `place`. They need not react when the salesman has not moved.
      if (found.latitude !== place.value?.latitude || found.longitude !== place.value.longitude)
        place.value = found
      return found
    }
    catch {
      if (!byTheWay && !page.isClosed())
        void $_msg('请检查是否开启定位权限')
    }
    finally {
      isAnswered = true
      needsReason.value = false
    }
  }

  return { place, needsReason, locate }
}
