import { createApp } from 'vue'
import App from './App.vue'
import './look.css'
import { entryPage, pages } from './pages'
import { pageStack } from './platform/pages'
import { loadPage } from './screens/load'

createApp(App).mount('#app')
void pageStack.start({ entry: entryPage, windowOf: route => pages.get(route), load: loadPage })
