import { usePage } from '../navigation'
import { store } from '../store'

/** Lets other pages know that this one was the last of its kind in front. */
export function useCurrentRoute() {
  const { route, onShow } = usePage()
  onShow(() => store.setCurrentRoute(route))
}
