import type { Component } from 'vue'
import LoginPage from './pages/login/login.vue'

/** A page's file lies under its registered path; capital letters begin the parts of pages. */
const files = import.meta.glob<{ default: Component }>(['./**/[a-z]*.vue', '!./pages/login/login.vue'])

export async function loadPage(route: string): Promise<Component> {
  // Comes with the app: it is the first screen, and a session may end without the network.
  if (route === 'pages/login/login')
    return LoginPage
  const file = files[`./${route}.vue`] ?? (() => import('./NotBuilt.vue'))
  return (await file()).default
}
