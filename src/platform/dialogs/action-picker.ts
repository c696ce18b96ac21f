import type { Page } from '../pages'
import ActionPicker from './ActionPicker.vue'
import { askOverPage } from './over-page'

/** The index of the chosen text, or undefined when the user chooses none. */
export const pickAction = (actions: string[], title?: string, page?: Page) => askOverPage<number>(ActionPicker, { actions, title }, page)
