import type { Component, MaybeRefOrGetter } from 'vue'
import type { DialogOptions } from './dialog'
import { inject } from 'vue'
import { currentPage, useIsSeen } from '../pages'
import { pickAction } from './action-picker'
import { dialog } from './dialog'
import { behindMask, whileLoading } from './loading'
import { askOverPage } from './over-page'

/**
 * The masks and questions of the page that hosts the calling component. While another page lies over it they wait
 * there, and once it is closed they don't appear: the page in front has nothing to do with them.
 */
export function usePageDialogs() {
  const page = inject(currentPage)
  const isSeen = useIsSeen()
  return {
    /** Shows that something is coming, until it has come. */
    whileLoading: <Answer>(answer: Promise<Answer>, title?: MaybeRefOrGetter<string>) => whileLoading(answer, title, isSeen),
    /** Keeps the page from being tapped until the answer is there, save on what leads out of it. */
    behindMask: <Answer>(answer: Promise<Answer>, title?: MaybeRefOrGetter<string>) => behindMask(answer, title, isSeen),
    /** True when the user confirms; false when he cancels or the page closes. */
    dialog: (options: DialogOptions) => dialog(options, page),
    /** The index of the chosen text, or undefined when the user chooses none. */
    pickAction: (actions: string[], title?: string) => pickAction(actions, title, page),
    /** Shows a component until it emits its `answer`; undefined when the user goes back. */
    askOverPage: <Answer>(component: Component, props: object) => askOverPage<Answer>(component, props, page),
  }
}
