import { inBrowser, platform } from './device'
import { Failure } from '../failure'

const appPlugin = () => import('@capacitor/app')

/** Told on each return to the foreground and each leave, not at the start itself. Gives the function that ends the listening. */
function onChange(active: boolean, handler: () => void): () => void {
  const listener = appPlugin().then(({ App }) => App.addListener('appStateChange', ({ isActive }) => {
    if (isActive === active)
      handler()
  }))
  return () => void listener.then(({ remove }) => remove())
}

export const onAppShow = (handler: () => void) => onChange(true, handler)
export const onAppHide = (handler: () => void) => onChange(false, handler)

/** Android's back key: left to itself it does nothing on the first page. */
export const onBackKey = (handler: () => void) =>
  void appPlugin().then(({ App }) => App.addListener('backButton', handler))

let link: string | undefined
const openedLink = 'openedLink'

/** In a browser, `?link=lht://…` in the address stands for a tapped link. */
const linkAtStart = inBrowser ? readAddress() : listenForLinks()

async function readAddress() {
  link = new URLSearchParams(location.search).get('link') ?? undefined
}

async function listenForLinks() {
  const { App } = await appPlugin()
  await App.addListener('appUrlOpen', ({ url }) => { link = url })
  const first = (await App.getLaunchUrl())?.url
  // Phones load a page anew that they had to stop, and still name the link that the app was started with.
  if (first !== sessionStorage.getItem(openedLink))
    link ??= first
}

/** The link of the app's own scheme that started or woke the app, until it is cleared. */
export async function launchLink(): Promise<string | undefined> {
  await linkAtStart
  return link
}

export function clearLaunchLink() {
  if (!inBrowser && link)
    sessionStorage.setItem(openedLink, link)
  link = undefined
  if (!inBrowser)
    return
  const address = new URL(location.href)
  if (address.searchParams.has('link')) {
    address.searchParams.delete('link')
    history.replaceState(history.state, '', address)
  }
}

export async function exitApp(): Promise<void> {
  if (platform !== 'android')
    throw new Failure('请直接关闭应用')
  await (await appPlugin()).App.exitApp()
}
