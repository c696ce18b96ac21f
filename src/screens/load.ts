import type { Component } from 'vue'

/** A page's file lies under its registered path; capital letters begin the parts of pages. */
const files = import.meta.glob<{ default: Component }>('./**/[a-z]*.vue')

export async function loadPage(route: string): Promise<Component> {
  const file = files[`./${route}.vue`]
  return file ? (await file()).default : (await import('./NotBuilt.vue')).default
}
