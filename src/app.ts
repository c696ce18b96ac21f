/*
 * Creates the application and installs the store before exporting it.
 */
import { createApp } from 'vue'
import App from './App.vue'
import { pinia } from './core/store'

export const app = createApp(App).use(pinia)
