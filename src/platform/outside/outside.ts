import { inBrowser } from '../phone/device'
import { Failure } from '../failure'

/** Schemes that leave the app; anything else, such as a script, is refused. */
const otherApps = ['tel:', 'sms:', 'mailto:', 'geo:', 'weixin:', 'itms-apps:', 'market:', 'baidumap:', 'androidamap:', 'iosamap:']

/** Opens a web address in the browser, or the app that an address belongs to. */
export async function openOutside(address: string): Promise<void> {
  const scheme = /^[a-z][\w+.-]*:/i.exec(address)?.[0].toLowerCase() ?? ''
  if (otherApps.includes(scheme))
    return void location.assign(address)
  if (scheme !== 'http:' && scheme !== 'https:')
    throw new Failure('无法打开该地址')

  if (!inBrowser) {
    const { AppLauncher } = await import('@capacitor/app-launcher')
    const { completed } = await AppLauncher.openUrl({ url: address })
    if (!completed)
      throw new Failure('无法打开该地址')
    return
  }
  const tab = window.open(address, '_blank')
  if (!tab)
    throw new Failure('浏览器阻止了新窗口，请允许后重试')
  tab.opener = null
}

/** Like `openOutside`, but fails when no app takes the address over. */
export async function openApp(address: string): Promise<void> {
  const left = new Promise<void>((resolve, reject) => {
    const watch = new AbortController()
    const timer = setTimeout(() => {
      watch.abort()
      reject(new Failure('未安装所需的应用'))
    }, 2500)
    const leave = () => {
      watch.abort()
      clearTimeout(timer)
      resolve()
    }
    window.addEventListener('blur', leave, watch)
    document.addEventListener('visibilitychange', leave, watch)
  })
  await Promise.all([openOutside(address), left])
}
