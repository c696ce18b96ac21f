import type { Page } from '@playwright/test'
import type { Platform, Plugin } from './plugins'
import { readFileSync } from 'node:fs'
import { missingOnOldIphones, takeAway } from './old-iphone'
import { pluginsOf } from './plugins'

interface Call {
  pluginId: string
  methodName: string
  callbackId: string
  options: object
}

interface Shell {
  calls: string[]
  /** With what each method was called last. */
  given: Record<string, object>
  listeners: Map<string, string[]>
  emit: (event: string, data: object) => void
}

declare global {
  interface Window {
    phoneShell: Shell
    /** Made by the bridge script. */
    Capacitor: { fromNative: (result: object) => void }
  }
}

const bridge = readFileSync('node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', 'utf8')

/**
 * Plays the shell of a phone for the pages that follow: Capacitor's own bridge script, with the methods that the phone's
 * project has, and in place of the phone somebody who grants everything and keeps what he is given. The iPhone is an old one.
 */
export async function playPhone(page: Page, platform: Platform) {
  await page.addInitScript(play, { platform, plugins: pluginsOf(platform) })
  await page.addInitScript(bridge)
  // Also where the tests run without a network.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true, configurable: true }))
  if (platform === 'ios')
    await page.addInitScript(takeAway, missingOnOldIphones())
  const emit = (event: string, data: object = {}) =>
    page.evaluate(([event, data]) => window.phoneShell.emit(event, data), [event, data] as const)
  return {
    emit,
    /** A link that is tapped elsewhere opens its page over the one in front. */
    async openLink(address: string) {
      await emit('App.appUrlOpen', { url: `lht://${address}` })
      await emit('App.appStateChange', { isActive: true })
    },
    calls: () => page.evaluate(() => window.phoneShell.calls),
    given: (call: string) => page.evaluate(call => window.phoneShell.given[call], call),
  }
}

/** Runs in the page, before all its scripts. */
function play({ platform, plugins }: { platform: Platform, plugins: Plugin[] }) {
  // As on a phone, frames have no plugins.
  if (window !== window.top)
    return
  const kept = new Map<unknown, unknown>()
  /** Taps on messages wait until the app listens. */
  const unheard = new Map<string, object>()
  // Those that the answers below read; each plugin has its own.
  type Options = Record<'url' | 'method' | 'data' | 'dataType' | 'prefixedKey' | 'eventName', string> & { headers?: HeadersInit }
  const answers: Record<string, (options: Options) => unknown> = {
    'App.getLaunchUrl': () => undefined,
    'Camera.checkPermissions': () => ({ camera: 'granted', photos: 'granted' }),
    'Device.getId': () => ({ identifier: 'phone-1' }),
    'Device.getInfo': () => ({ operatingSystem: platform, osVersion: '15', manufacturer: 'Lab', model: 'Double' }),
    'LocalNotifications.checkPermissions': () => ({ display: 'granted' }),
    'PushNotifications.register': () => setTimeout(() => shell.emit('PushNotifications.registration', { value: 'client-1' })),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: kept.get(prefixedKey) ?? null }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => void kept.set(prefixedKey, data),
    'CapacitorHttp.request': async ({ url, method, headers, data, dataType }) => {
      const body = dataType === 'file' ? Uint8Array.from(atob(data), letter => letter.charCodeAt(0)) : data
      const answer = await fetch(url, { method, headers, body })
      return { status: answer.status, headers: Object.fromEntries(answer.headers), data: await answer.json() }
    },
  }
  const reply = (callbackId: string, data: unknown, save = false) =>
    window.Capacitor.fromNative({ callbackId, success: true, data, save })

  const shell: Shell = window.phoneShell = {
    calls: [],
    given: {},
    listeners: new Map(),
    emit(event, data) {
      const listeners = shell.listeners.get(event)
      if (!listeners && event.endsWith('ActionPerformed'))
        unheard.set(event, data)
      listeners?.forEach(callbackId => reply(callbackId, data, true))
    },
  }

  async function take({ pluginId, methodName, callbackId, options }: Call) {
    const given = options as Options
    const name = `${pluginId}.${methodName}`
    shell.calls.push(name)
    shell.given[name] = options
    if (methodName === 'addListener') {
      const event = `${pluginId}.${given.eventName}`
      shell.listeners.set(event, [...shell.listeners.get(event) ?? [], callbackId])
      if (unheard.has(event))
        shell.emit(event, unheard.get(event)!)
      unheard.delete(event)
    }
    else {
      reply(callbackId, await answers[name]?.(given))
    }
  }

  Object.assign(window, platform === 'android'
    ? { androidBridge: { postMessage: (call: string) => void take(JSON.parse(call)) } }
    : { webkit: { messageHandlers: { bridge: { postMessage: (call: Call) => void take(call) } } } })
  Object.assign(window, { Capacitor: { Plugins: {}, PluginHeaders: plugins } })
}
