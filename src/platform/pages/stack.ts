import type { Component } from 'vue'
import type { PageHistory } from './browser-history'
import type { ChannelEnd } from './channel'
import type { Page } from './page'
import type { WindowStyle } from './window-style'
import { computed, ref, shallowReactive } from 'vue'
import { pageAddress, readAddress } from './address'
import { createPage } from './page'
import { defaultWindow } from './window-style'

export interface PageRegistry {
  /** Where the app starts and where going back ends. */
  entry: string
  /** The window settings that a page declares; nothing for a route that is no page. */
  windowOf: (route: string) => Partial<WindowStyle> | undefined
  load: (route: string) => Promise<Component>
  /** Called for the back key on the entry page. */
  leave?: () => void
}

export interface OpenOptions {
  /** Listeners for what the new page tells its opener. */
  events?: Record<string, (payload: never) => void>
}

/** What a failed opening rejects with. */
export interface OpenFailure { errMsg: string }

export type PageMove = 'open' | 'back' | 'none'

export function createPageStack(history: PageHistory) {
  const pages = shallowReactive<Page[]>([])
  const top = computed(() => pages.at(-1))
  /** How the last change moved the windows. */
  const move = ref<PageMove>('none')
  const opening = new Map<string, Promise<ChannelEnd>>()
  let registry: PageRegistry
  /** Rises with every relaunch: a page that was still loading for the former stack is not put on the new one. */
  let generation = 0
  let inFront = true

  history.onMove(steps => steps < 0 ? backByBrowser(-steps) : history.go(-steps))

  async function load(address: string): Promise<Page> {
    const { route, query } = readAddress(address)
    const style = registry.windowOf(route)
    if (!style)
      throw failure(`page "${route}" is not found`)
    const stackOf = generation
    const component = await registry.load(route)
    if (stackOf !== generation)
      throw failure('the pages beneath are gone')
    return createPage(route, pageAddress(address), query, { ...defaultWindow, ...style }, component, settle)
  }

  function open(address: string, options: OpenOptions = {}): Promise<ChannelEnd> {
    // A second tap while the page still loads asks for the same page, not for two.
    const running = opening.get(address)
    if (running)
      return running
    const opened = openNew(address, options).finally(() => opening.delete(address))
    opening.set(address, opened)
    return opened
  }

  async function openNew(address: string, { events = {} }: OpenOptions) {
    const opener = top.value
    const page = await load(address)
    const line = page.channel.opener
    opener?.lines.add(line)
    for (const [event, listener] of Object.entries(events))
      line.on(event, listener)
    move.value = 'open'
    pages.push(page)
    history.push(page.address)
    await standing(page)
    return line
  }

  async function redirect(address: string) {
    const page = await load(address)
    move.value = 'none'
    const [replaced] = pages.splice(-1, 1, page)
    replaced?.unload()
    history.replace(page.address)
    await standing(page)
  }

  async function relaunch(address: string) {
    generation += 1
    const page = await load(address)
    move.value = 'none'
    const replaced = pages.splice(0, pages.length, page)
    replaced.reverse().forEach(closed => closed.unload())
    if (replaced.length > 1)
      history.go(1 - replaced.length)
    history.replace(page.address)
    await standing(page)
  }

  /** Resolves when the page's setup has run; a page whose setup fails is taken away again. */
  async function standing(page: Page) {
    try {
      await page.setUp
    }
    catch (reason) {
      if (pages.includes(page) && pages.length > 1)
        close(1)
      throw reason
    }
  }

  /** Only the top page is shown, and only while the app is in front. */
  function settle() {
    const shown = inFront ? top.value : undefined
    for (const page of pages) {
      if (page.shown.value && page !== shown) {
        page.shown.value = false
        page.tell('hide')
      }
    }
    if (shown?.isSetUp.value && !shown.shown.value) {
      shown.shown.value = true
      shown.tell('show')
    }
  }

  function takeOff(steps: number) {
    move.value = 'back'
    pages.splice(-steps, steps).reverse().forEach(page => page.unload())
    settle()
  }

  function close(steps: number) {
    takeOff(steps)
    history.go(-steps)
  }

  const isEntry = () => pages.length === 1 && top.value?.route === registry.entry

  /** Goes back by whole pages when the top page agrees. A page that stands alone goes back to the entry page. */
  function back(steps = 1): boolean {
    if (!top.value?.mayGoBack())
      return false
    if (pages.length > 1)
      close(Math.min(steps, pages.length - 1))
    else if (isEntry())
      registry.leave?.()
    else
      void relaunch(registry.entry)
    return true
  }

  function backByBrowser(steps: number) {
    if (!top.value?.mayGoBack())
      history.go(steps)
    else if (steps < pages.length)
      takeOff(steps)
    else if (isEntry())
      history.leave()
    else
      void relaunch(registry.entry)
  }

  return {
    pages: pages as readonly Page[],
    top,
    move,
    open,
    redirect,
    relaunch,
    back,
    /** Opens the first page: the address the browser was started with, or what `choose` puts in its place. */
    async start(pageRegistry: PageRegistry, choose = (address: string) => address) {
      registry = pageRegistry
      const typed = history.startAddress()
      const address = choose(registry.windowOf(readAddress(typed).route) ? typed : registry.entry)
      if (history.isFirst() && readAddress(address).route !== registry.entry) {
        // Something of ours must lie beneath a lone page, or the browser's back key leaves the app.
        history.replace(pageAddress(registry.entry))
        history.push(address)
      }
      await relaunch(address)
    },
    /** Tells the top page when the app goes to the background and returns. */
    setInFront(value: boolean) {
      inFront = value
      settle()
    },
  }
}

export type PageStack = ReturnType<typeof createPageStack>

const failure = (reason: string): OpenFailure => ({ errMsg: `open:fail ${reason}` })
