import { createBrowserHistory } from './browser-history'
import { createPageStack } from './stack'

export const pageStack = createPageStack(createBrowserHistory())

/** The page in front, with the element that its popups belong to. */
export function topPage(): { route: string, element: HTMLElement } | undefined {
  const page = pageStack.top.value
  return page?.elements.window && { route: page.route, element: page.elements.window }
}
