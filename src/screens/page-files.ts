import type { Component } from 'vue'
import { app } from '@/app'
import { sharedProperties } from '@/core/plugin'

/**
 * Where the pages lie: each under its registered path; files with capital letters are parts of pages. This list is long, so
 * it is loaded after the login page, together with what only templates of other pages use.
 */
export const pageFiles = import.meta.glob<{ default: Component }>(['./**/[a-z]*.vue', '!./pages/login/login.vue'])

app.use(sharedProperties)
