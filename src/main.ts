/*
 * Mounts the app, then starts it with the entry page and the means to find and load pages. The
 * other pages are prepared only once that start has succeeded.
 */
import { app } from './app'
import { startApp } from './core/start-up'
import './look.css'
import { entryPage, pages } from './pages'
import { markMissingPictures } from './platform/files/missing-pictures'
import { mouseActsAsFinger } from './platform/mouse'
import { keepRecords } from './screens/devTools/page/index/records'
import { loadPage, prepareOtherPages } from './screens/load'

keepRecords()
app.mount('#app')
mouseActsAsFinger()
markMissingPictures()
void startApp({ entry: entryPage, windowOf: route => pages.get(route), load: loadPage }).then(prepareOtherPages)
