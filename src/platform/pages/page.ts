import type { Component, InjectionKey } from 'vue'
import type { Query } from './address'
import type { WindowStyle } from './window-style'
import { reactive, ref, shallowReactive } from 'vue'
import { createChannel } from './channel'
import { lateComponent } from './late-component'

type Hook = 'show' | 'hide' | 'unload' | 'pullDown' | 'reachBottom' | 'scroll'

let lastId = 0

/** One page on the stack. The same route may stand there several times; everything here belongs to the one instance. */
export type Page = ReturnType<typeof createPage>

export function createPage(
  route: string,
  address: string,
  query: Query,
  style: WindowStyle,
  fetchFile: () => Component | Promise<Component>,
  onSetUp: () => void,
  opener?: { isClosed: () => boolean },
) {
  const hooks = new Map<Hook, Set<(value: number) => void>>()
  const backHooks = new Set<() => boolean>()
  /** How to close what lies open over the page; the topmost last. */
  const popups = shallowReactive(new Set<() => void>())

  const elements: { window?: HTMLElement, scroller?: HTMLElement } = {}

  let settle: { done: (isSetUp: boolean) => void, fail: (reason: unknown) => void }
  const setUp = new Promise<boolean>((done, fail) => { settle = { done, fail } })

  const shown = ref(false)
  const isSetUp = ref(false)
  let isClosed = false
  // The page knows its opener, not the other way round: what has closed leaves the memory.
  const channel = createChannel({ opener: () => !opener?.isClosed(), opened: () => !isClosed })
  const emit = (hook: Hook, value = 0) => [...hooks.get(hook) ?? []].forEach(listener => listener(value))

  return {
    id: ++lastId,
    route,
    address,
    query,
    content: lateComponent(fetchFile),
    channel,
    window: reactive({ ...style }),
    shown,
    refreshing: ref(false),
    operations: new Map<InjectionKey<unknown>, unknown>(),
    elements,
    popups,
    mounted: (window: HTMLElement, scroller: HTMLElement) => { Object.assign(elements, { window, scroller }) },

    /** True once the page's setup has run, false when the page is closed before; rejects when the setup fails. */
    setUp,
    isSetUp,
    setupDone() {
      isSetUp.value = true
      settle.done(true)
      onSetUp()
    },
    setupFailed: (reason: unknown) => settle.fail(reason),

    /** Gives the function that stops listening. */
    on(hook: Hook, listener: (value: number) => void) {
      const listeners = hooks.get(hook) ?? new Set()
      hooks.set(hook, listeners.add(listener))
      return () => { listeners.delete(listener) }
    },
    emit,

    onBack(hook: () => boolean) {
      backHooks.add(hook)
      return () => { backHooks.delete(hook) }
    },
    /** The hook added last is asked first; one refusal keeps the page. */
    mayGoBack: () => [...backHooks].reverse().every(allows => allows()),

    /** Registers an open popup and how to close it. Gives the function to call once it has closed. */
    addPopup(close: () => void) {
      popups.add(close)
      return () => { popups.delete(close) }
    },
    /** Asks the topmost popup to close; false without one. */
    closePopup() {
      const close = [...popups].at(-1)
      close?.()
      return Boolean(close)
    },

    after(delay: number, step: () => void) {
      // Whoever waits for an answer may ask for the step after the page has closed.
      const timer = setTimeout(() => isClosed || step(), delay)
      return () => clearTimeout(timer)
    },

    isClosed: () => isClosed,
    unload() {
      isClosed = true
      shown.value = false
      settle.done(false)
      emit('unload')
    },
  }
}
