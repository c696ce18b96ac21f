import type { Component } from 'vue'
import { readAddress } from '@/platform/pages/address'
import LoginPage from './pages/login/login.vue'

/** A page's file lies under its registered path; capital letters begin the parts of pages. */
const files = import.meta.glob<{ default: Component }>(['./**/[a-z]*.vue', '!./pages/login/login.vue'])

/** The login page comes with the app: it is the first screen, and a session may end without the network. */
const loaded = new Map<string, Component>([['pages/login/login', LoginPage]])

export const loadPage = (route: string): Component | Promise<Component> => loaded.get(route) ?? fetchPage(route)

async function fetchPage(route: string): Promise<Component> {
  const file = files[`./${route}.vue`] ?? (() => import('./NotBuilt.vue'))
  const { default: page } = await file()
  loaded.set(route, page)
  return page
}

const whenIdle = () => new Promise<unknown>(resolve => 'requestIdleCallback' in window ? requestIdleCallback(resolve) : setTimeout(resolve, 100))

/** Fetches the files of pages that the user is likely to open next, one at a time while nothing else is to be done. */
export async function loadAhead(addresses: string[]) {
  for (const address of addresses) {
    const { route } = readAddress(address)
    if (loaded.has(route) || !files[`./${route}.vue`])
      continue
    await whenIdle()
    // Without the network it is asked for again when the page opens.
    await fetchPage(route).catch(() => {})
  }
}
