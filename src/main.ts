import { createApp } from 'vue'
import App from './App.vue'
import { sharedProperties } from './core/plugin'
import { startApp } from './core/start-up'
import { pinia } from './core/store'
import './look.css'
import { entryPage, pages } from './pages'
import { markMissingPictures } from './platform/missing-pictures'
import { mouseActsAsFinger } from './platform/mouse'
import { keepRecords } from './screens/devTools/page/index/records'
import { loadPage } from './screens/load'

keepRecords()
createApp(App).use(pinia).use(sharedProperties).mount('#app')
mouseActsAsFinger()
markMissingPictures()
void startApp({ entry: entryPage, windowOf: route => pages.get(route), load: loadPage })
