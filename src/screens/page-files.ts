import type { Component } from 'vue'
import { app } from '@/app'
import { sharedProperties } from '@/core/plugin'

/**
 * Where the pages lie: each under its registered path; capital letters begin the parts of pages. The list alone is long,
 * so it comes after the login page, and with it what only templates of other pages use.
 */
export const pageFiles = import.meta.glob<{ default: Component }>(['./**/[a-z]*.vue', '!./pages/login/login.vue'])

app.use(sharedProperties)
