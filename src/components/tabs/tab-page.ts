import { usePage } from '@/core/navigation'
import { entryPage } from '@/pages'

/** What a tab offers to the shell by `defineExpose`. */
export interface TabPage {
  /** The tab is in front: refresh what can be seen. */
  pageShow?: () => void
  /** The tab has been chosen: load its data. */
  pageLoad?: () => void
  pageHide?: () => void
  /** The salesman serves another customer now. */
  indexCustomerUpdate?: () => void
}

/** Tells a tab that was opened by its own address what the shell would tell it. */
export function useOwnShow(show: () => void, hide: () => void = () => {}) {
  const page = usePage()
  if (page.route === entryPage)
    return
  page.onShow(show)
  page.onHide(hide)
}
