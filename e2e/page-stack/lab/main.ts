import { createApp } from 'vue'
import { pageStack } from '@/platform/pages'
import PageStack from '@/platform/pages/PageStack.vue'

/** What has happened to the pages, in order; the tests read it and the stack as globals. */
Object.assign(window, { stack: pageStack, log: [] })

const pages: Record<string, object> = {
  'lab/home': { title: '首页' },
  'lab/page': { title: '一页', pullDown: true },
  'lab/broken': {},
  'lab/slow': {},
  'lab/far': { title: '远', ownHeader: true },
}

async function load(route: string) {
  if (route === 'lab/slow')
    await new Promise(resolve => Object.assign(window, { arrive: resolve }))
  if (route === 'lab/broken')
    return (await import('./Broken.vue')).default
  // Asked for by itself first: some browsers never ask again for a module that did not come.
  if (route === 'lab/far' && !(await fetch('?FarPage')).ok)
    throw new Error('no file')
  return (route === 'lab/far' ? await import('./FarPage.vue') : await import('./LabPage.vue')).default
}

createApp(PageStack).mount('#app')
void pageStack.start({
  entry: 'lab/home',
  windowOf: route => pages[route],
  load,
  fromOutside: address => address,
})
