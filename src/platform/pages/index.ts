/*
 * Builds the page stack on the browser's history and passes on what its neighbours offer to other
 * modules. The stack is made on import, which already reads the history's state and starts
 * listening for popstate.
 */
import { createBrowserHistory } from './browser-history'
import { createPageStack } from './stack'

export { pageAddress, readAddress } from './address'
export type { Query, QueryValues } from './address'
export type { ChannelEnd } from './channel'
export type { OpenOptions, PageRegistry } from './stack'
export { useBackCloses } from './use-back-closes'
export { defineOperations, usePage } from './use-page'
export type { PageContext } from './use-page'
export { defaultWindow } from './window-style'
export type { WindowStyle } from './window-style'

export const pageStack = createPageStack(createBrowserHistory())

/** The page in front, with the element that its popups belong to. */
export function topPage(): { route: string, element: HTMLElement } | undefined {
  const page = pageStack.top.value
  // Undefined without a page or while it has no window element; askOverPage then uses the body.
  return page?.elements.window && { route: page.route, element: page.elements.window }
}
