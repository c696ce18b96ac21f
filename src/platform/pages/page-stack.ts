/*
 * Creates the one page stack that its importers share, over the browser's history.
 */
import { createBrowserHistory } from './browser-history'
import { createPageStack } from './stack'

export const pageStack = createPageStack(createBrowserHistory())
