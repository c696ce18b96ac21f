import type { Component, MaybeRefOrGetter } from 'vue'
import type { DialogOptions } from './dialog'
import { inject } from 'vue'
import { currentPage, useIsInFront, useOnceInFront } from '../pages'
import { pickAction } from './action-picker'
import { dialog } from './dialog'
import { behindMask, whileLoading } from './loading'
import { askOverPage } from './over-page'

/**
 * The masks and questions of the page that hosts the calling component. While another page or tab lies over it they
 * wait, and once it is closed they don't appear: what is in front has nothing to do with them.
 */
export function usePageDialogs() {
  const page = inject(currentPage, undefined)
  const isInFront = useIsInFront()
  const onceInFront = useOnceInFront()
  return {
    /** Shows that something is coming, until it has come. */
    whileLoading: <Answer>(answer: Promise<Answer>, title?: MaybeRefOrGetter<string>) => whileLoading(answer, title, isInFront),
    /** Keeps the page from being tapped until the answer is there, save on what leads out of it. */
    behindMask: <Answer>(answer: Promise<Answer>, title?: MaybeRefOrGetter<string>) => behindMask(answer, title, isInFront),
    /** True when the user confirms; false when he cancels or the page closes. */
    dialog: async (options: DialogOptions) => await onceInFront(() => dialog(options, page)) ?? false,
    /** The index of the chosen text, or undefined when the user chooses none. */
    pickAction: (actions: string[], title?: string) => onceInFront(() => pickAction(actions, title, page)),
    /** Shows a component until it emits its `answer`; undefined when the user goes back. */
    askOverPage: <Answer>(component: Component, props: object) => onceInFront(() => askOverPage<Answer>(component, props, page)),
  }
}
