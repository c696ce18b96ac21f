import { WebView } from '@capacitor/core'
import { dataAddress } from '../files/data-address'
import { inBrowser } from './device'
import { Failure } from '../failure'
import { download } from '../http'

/**
 * Fetches an update package and checks it against the signature that lies beside it, at the same address + ".sig".
 * Who publishes a package signs it with `openssl dgst -sha256 -sign private.pem -out package.wgt.sig package.wgt` and an RSA key.
 */
export async function downloadUpdate(address: string, publicKey: string, onProgress: (percent: number) => void): Promise<Blob> {
  if (!/^https:\/\//i.test(address))
    throw new Failure('更新包地址不安全，已停止下载')
  const signature = await fetchFile(`${address}.sig`)
  const file = await fetchFile(address, onProgress)
  if (!await isSigned(file, signature, publicKey))
    throw new Failure('更新包未通过校验，已停止安装')
  return file
}

async function fetchFile(url: string, onProgress?: (percent: number) => void): Promise<Blob> {
  const { statusCode, blob } = await download({ url, onProgress })
  if (statusCode !== 200)
    throw new Failure('更新包下载失败，请稍后重试', statusCode)
  return blob
}

/** `publicKey` is an SPKI key in base64; without a usable one nothing counts as signed. */
export async function isSigned(file: Blob, signature: Blob, publicKey: string): Promise<boolean> {
  const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }
  try {
    const key = await crypto.subtle
      .importKey('spki', Uint8Array.from(atob(publicKey), letter => letter.charCodeAt(0)), algorithm, false, ['verify'])
    return await crypto.subtle.verify(algorithm.name, key, await signature.arrayBuffer(), await file.arrayBuffer())
  }
  catch {
    return false
  }
}

/** A file of the package lies in the package's own folder. */
export const staysInside = (name: string) => !/^[/\\]|(?:^|[/\\])\.\.(?:[/\\]|$)/.test(name)

/**
 * Unpacks a checked package, a zip of the built app, beside the running one. Gives the step that restarts the app with it.
 * A full package from the store later takes its place by itself.
 */
export async function installUpdate(file: Blob): Promise<() => void> {
  if (inBrowser)
    throw new Failure('浏览器中无需安装更新')
  const [{ unzipSync }, { Directory, Filesystem }] = await Promise.all([import('fflate'), import('@capacitor/filesystem')])
  const files = unzipSync(new Uint8Array(await file.arrayBuffer()))
  if (!files['index.html'] || !Object.keys(files).every(staysInside))
    throw new Failure('更新包内容不完整')

  const { path: running } = await WebView.getServerBasePath()
  // iOS finds the app again after a restart only in this folder. Of the two places in it the one not in use is free.
  const place = { directory: Directory.Library, path: `NoCloud/ionic_built_snapshots/${running.endsWith('/a') ? 'b' : 'a'}` }
  await Filesystem.rmdir({ ...place, recursive: true }).catch(() => {})
  for (const [name, content] of Object.entries(files)) {
    if (!name.endsWith('/'))
      await Filesystem.writeFile({
        ...place,
        path: `${place.path}/${name}`,
        data: await dataAddress(new Blob([content as Uint8Array<ArrayBuffer>])),
        recursive: true,
      })
  }
  const path = decodeURIComponent(new URL((await Filesystem.getUri(place)).uri).pathname)

  return () => {
    // The first call ends this page, so the second may not wait for its answer.
    void WebView.setServerBasePath({ path })
    void WebView.persistServerBasePath()
  }
}

/** A browser updates by loading the app anew, from its first page. */
export async function loadNewestBuild(): Promise<void> {
  const start = location.pathname + location.search
  // The browser may still hold the former start page; this puts the newest in its place.
  await fetch(start, { cache: 'reload' }).catch(() => { throw new Failure('网络错误') })
  location.replace(start)
}
