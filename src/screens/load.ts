import type { Component } from 'vue'
import { readAddress } from '@/platform/pages/address'
import LoginPage from './pages/login/login.vue'

/** The login page comes with the app: it is the first screen, and a session may end without the network. */
const loaded = new Map<string, Component>([['pages/login/login', LoginPage]])

export const loadPage = (route: string): Component | Promise<Component> => loaded.get(route) ?? fetchPage(route)

async function fetchPage(route: string): Promise<Component> {
  const { pageFiles } = await import('./page-files')
  const { default: page } = await pageFiles[`./${route}.vue`]!()
  loaded.set(route, page)
  return page
}

const whenIdle = () =>
  new Promise<unknown>(resolve => 'requestIdleCallback' in window ? requestIdleCallback(resolve) : setTimeout(resolve, 100))

/** Loads the list of all pages and what they share, once the first page is there. */
export const prepareOtherPages = () => void whenIdle().then(() => import('./page-files')).catch(() => {})

/** Fetches the files of pages that the user is likely to open next, one at a time while nothing else is to be done. */
export async function loadAhead(addresses: string[]) {
  for (const address of addresses) {
    const { route } = readAddress(address)
    if (loaded.has(route))
      continue
    await whenIdle()
    // Without the network it is asked for again when the page opens.
    await fetchPage(route).catch(() => {})
  }
}
