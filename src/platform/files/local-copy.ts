import { inBrowser } from '../phone/device'
import { download } from '../http'

/** An address at which frames of the app can read a file of any host: they cannot ask the phone themselves. */
export async function localCopy(url: string): Promise<string> {
  if (inBrowser)
    return url
  const { statusCode, blob } = await download({ url })
  return statusCode === 200 ? URL.createObjectURL(blob) : url
}
