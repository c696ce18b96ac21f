import type { Component } from 'vue'
import { $_msg } from '@/core/util/toast'
import LoginPage from './pages/login/login.vue'

/** A page's file lies under its registered path; capital letters begin the parts of pages. */
const files = import.meta.glob<{ default: Component }>(['./**/[a-z]*.vue', '!./pages/login/login.vue'])

export async function loadPage(route: string): Promise<Component> {
  // Comes with the app: it is the first screen, and a session may end without the network.
  if (route === 'pages/login/login')
    return LoginPage
  try {
    const file = files[`./${route}.vue`] ?? (() => import('./NotBuilt.vue'))
    return (await file()).default
  }
  catch (reason) {
    // No network, or a newer build has taken the place of the one that is running.
    void $_msg('页面加载失败，请检查网络后重试')
    throw reason
  }
}
