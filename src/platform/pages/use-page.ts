import type { InjectionKey } from 'vue'
import type { QueryValues } from './address'
import type { OpenOptions } from './stack'
import { inject, onBeforeMount, onScopeDispose, readonly } from 'vue'
import { pageAddress } from './address'
import { currentPage, useIsInFront, useOnceInFront } from './in-front'
import { pageStack } from './page-stack'

/** A name, typed, for what a page offers to the pages opened above it. */
export const defineOperations = <Operations>(name: string): InjectionKey<Operations> => Symbol(name)

/** The page that hosts the calling component: its query, its moments, its window and the way to other pages. */
export function usePage() {
  const page = inject(currentPage)
  if (!page)
    throw new Error('usePage() is called outside a page')

  const whileMounted = (stop: () => void) => onScopeDispose(stop)

  const isInFront = useIsInFront()
  const onceInFront = useOnceInFront()

  /** Goes back at once when the page is in front. When something lies over it, it goes back later, and this returns false. */
  function once(goBack: () => boolean): boolean {
    if (isInFront())
      return goBack()
    void onceInFront(async () => goBack())
    return false
  }

  return {
    id: page.id,
    route: page.route,
    query: page.query,
    /** Whether the page is in front now. */
    shown: readonly(page.shown),
    /** Whether no other page or tab lies over it, also while the app is in the background. */
    isInFront,
    /** Title, bar colours and the other window settings; changes show at once. */
    window: page.window,
    /** The line to the page that opened this one. */
    opener: page.channel.opened,

    /** A part of the page that is created while the page is in front hears it at once, after its setup. */
    onShow: (listener: () => void) => {
      whileMounted(page.on('show', listener))
      if (page.shown.value)
        onBeforeMount(listener)
    },
    onHide: (listener: () => void) => whileMounted(page.on('hide', listener)),
    /** Runs once, however the page is closed. */
    onUnload: (listener: () => void) => whileMounted(page.on('unload', listener)),
    onPullDown: (listener: () => void) => whileMounted(page.on('pullDown', listener)),
    onReachBottom: (listener: () => void) => whileMounted(page.on('reachBottom', listener)),
    onScroll: (listener: (top: number) => void) => whileMounted(page.on('scroll', listener)),
    /** Asked before every return from this page; false keeps it open. */
    onBack: (allows: () => boolean) => whileMounted(page.onBack(allows)),

    /** A delayed step that is dropped when the page closes. Gives back the step that cancels it. */
    after: page.after,
    endPullDown: () => { page.refreshing.value = false },
    scrollTo: (top: number, smooth = false) =>
      page.elements.scroller?.scrollTo({ top, behavior: smooth ? 'smooth' : 'instant' }),

    /** Whoever waited for an answer may find that the user has left. */
    isClosed: page.isClosed,
    onceInFront,
    open: (route: string, query?: QueryValues, options?: OpenOptions) =>
      onceInFront(() => pageStack.open(pageAddress(route, query), options)),
    redirect: (route: string, query?: QueryValues) => onceInFront(() => pageStack.redirect(pageAddress(route, query))),
    relaunch: (route: string, query?: QueryValues) => onceInFront(() => pageStack.relaunch(pageAddress(route, query))),
    /** False when the page stays. It never closes another one: while it is covered, it goes back once it is in front. */
    back: (steps?: number): boolean => once(() => pageStack.back(steps)),

    /** The same without asking whoever listens by `onBack`: the page has become pointless. */
    leave: (steps?: number): boolean => once(() => pageStack.leave(steps)),

    /** Lets the page opened above call these. */
    offer: <Operations>(name: InjectionKey<Operations>, operations: Operations) => { page.operations.set(name, operations) },
    /** What the page beneath offers under that name, if it does. */
    beneath: <Operations>(name: InjectionKey<Operations>): Operations | undefined => {
      const beneath = pageStack.pages[pageStack.pages.indexOf(page) - 1]
      return beneath?.operations.get(name) as Operations | undefined
    },
  }
}
