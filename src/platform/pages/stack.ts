import type { Component } from 'vue'
import type { PageHistory } from './browser-history'
import type { ChannelEnd } from './channel'
import type { Page } from './page'
import type { WindowStyle } from './window-style'
import { computed, ref, shallowReactive, watch } from 'vue'
import { pageAddress, readAddress } from './address'
import { createPage } from './page'
import { defaultWindow } from './window-style'

export interface PageRegistry {
  /** Where the app starts and where going back ends. */
  entry: string
  /** The window settings that a page declares; nothing for a route that is no page. */
  windowOf: (route: string) => Partial<WindowStyle> | undefined
  load: (route: string) => Component | Promise<Component>
  /** Gives what opens in place of the address that the app was started with, or of the entry page. */
  choose?: (address: string) => string
  /** Gives what a typed or sent address opens, which anybody may have written. Where nothing is given, the entry page opens. */
  fromOutside?: (address: string) => string | undefined
  /** Called for the back key on the entry page. */
  leave?: () => void
}

export interface OpenOptions {
  /** Listeners for what the new page tells its opener. */
  events?: Record<string, (payload: never) => void>
  /** What the new page is told, by event. */
  messages?: Record<string, unknown>
}

/** What a failed opening rejects with. */
interface OpenFailure { errMsg: string }

type PageMove = 'open' | 'back' | 'none'

/** The open pages. A page is on the stack at once; its file and its setup follow. */
export function createPageStack(history: PageHistory) {
  const pages = shallowReactive<Page[]>([])
  const top = computed(() => pages.at(-1))
  /** How the last change moved the windows. */
  const move = ref<PageMove>('none')
  let registry: PageRegistry
  const choose = (address: string) => registry.choose?.(address) ?? address
  const entry = () => choose(pageAddress(registry.entry))
  const isEntry = () => pages.length === 1 && top.value?.route === readAddress(entry()).route
  let inFront = true

  // The browser's back key can close a popup over the first page only when the app has an entry before that page.
  watch(() => pages.length === 1 && top.value?.popups.size, isCovered => isCovered && history.replace(top.value!.address, entry()))

  history.onMove(steps => steps < 0 ? backByBrowser(-steps) : history.go(-steps))

  function create(address: string, opener?: Page): Page {
    const { route, query } = readAddress(address)
    const style = registry.windowOf(route)
    if (!style)
      throw failure(`page "${route}" is not found`)
    return createPage(route, pageAddress(address), query, { ...defaultWindow, ...style }, () => registry.load(route), updateShown, opener)
  }

  /** Resolves with the line to the new page once its setup has run; with nothing when it is closed before. */
  async function open(address: string, { events = {}, messages = {} }: OpenOptions = {}): Promise<ChannelEnd | undefined> {
    // Of two quick taps the last one counts: the page that the first has asked for is not there yet.
    if (pages.length > 1 && !top.value?.isSetUp.value && top.value?.route === readAddress(address).route)
      close(1)
    const page = create(address, top.value)
    const line = page.channel.opener
    for (const [event, listener] of Object.entries(events))
      line.on(event, listener)
    for (const [event, payload] of Object.entries(messages))
      line.emit(event, payload)
    move.value = 'open'
    pages.push(page)
    history.push(page.address)
    if (await loadPage(page))
      return line
  }

  /** Resolves with false when the new page is closed before its setup has run. */
  async function redirect(address: string): Promise<boolean> {
    const page = create(address)
    move.value = 'none'
    const [replaced] = pages.splice(-1, 1, page)
    replaced?.unload()
    replaceAddress(page)
    return loadPage(page)
  }

  async function relaunch(address: string) {
    const page = create(address)
    move.value = 'none'
    const replaced = pages.splice(0, pages.length, page)
    replaced.reverse().forEach(closed => closed.unload())
    if (replaced.length > 1)
      history.go(1 - replaced.length)
    replaceAddress(page)
    await loadPage(page)
  }

  const replaceAddress = (page: Page) =>
    history.replace(page.address, pages.length > 1 || isEntry() ? undefined : entry())

  /** Fetches the page's file and waits for its setup: false when the page is closed before. One whose setup fails is removed again. */
  async function loadPage(page: Page): Promise<boolean> {
    void page.content.load()
    try {
      return await page.setUp
    }
    catch (reason) {
      if (top.value === page && pages.length > 1)
        close(1)
      throw reason
    }
  }

  /** Only the top page is shown, and only while the app is in front. */
  function updateShown() {
    const shown = inFront ? top.value : undefined
    for (const page of pages) {
      if (page.shown.value && page !== shown) {
        page.shown.value = false
        page.emit('hide')
      }
    }
    if (shown?.isSetUp.value && !shown.shown.value) {
      shown.shown.value = true
      shown.emit('show')
    }
  }

  /** Without the browser's history, which has moved already or is moved by `close`. */
  function removePages(steps: number) {
    move.value = 'back'
    pages.splice(-steps, steps).reverse().forEach(page => page.unload())
    updateShown()
  }

  function close(steps: number) {
    removePages(steps)
    history.go(-steps)
  }

  /** Goes back by whole pages when the top page agrees. A page that stands alone goes back to the entry page. */
  const back = (steps = 1) => Boolean(top.value?.mayGoBack()) && leave(steps)

  function leave(steps = 1): boolean {
    if (pages.length > 1)
      close(Math.min(steps, pages.length - 1))
    else if (isEntry())
      registry.leave?.()
    else
      void relaunch(entry())
    return true
  }

  /** The system's back key: what lies open over the page closes first. */
  const backByKey = () => top.value?.closePopup() || back()

  function backByBrowser(steps: number) {
    const page = top.value
    if (!page)
      return // another window shows the app
    let stays = true
    // The browser must have gone back before a page that opens in place of this one adds its entry.
    history.go(steps, () => stays)
    stays = page.closePopup() || !page.mayGoBack()
    if (stays)
      return
    if (steps < pages.length) {
      removePages(steps)
    }
    else if (isEntry()) {
      // Where the browser has no entry before the app, it cannot go back, and would still show the address of a closed page.
      replaceAddress(page)
      history.leave()
    }
    else {
      void relaunch(entry())
    }
  }

  return {
    pages: pages as readonly Page[],
    top,
    move,
    open,
    redirect,
    relaunch,
    back,
    leave,
    backByKey,
    /** Opens the first page: the one that the browser's address names, or the entry page. */
    async start(pageRegistry: PageRegistry) {
      registry = pageRegistry
      const named = history.startAddress()
      const address = history.isTyped ? registry.fromOutside?.(named) : named
      await relaunch(choose(address && registry.windowOf(readAddress(address).route) ? address : registry.entry))
    },
    /** Tells the top page when the app goes to the background and returns. */
    setInFront(value: boolean) {
      inFront = value
      updateShown()
    },
  }
}

export type PageStack = ReturnType<typeof createPageStack>

const failure = (reason: string): OpenFailure => ({ errMsg: `open:fail ${reason}` })
