import type { CapacitorHttp } from '@capacitor/core'
import { registerPlugin } from '@capacitor/core'
import { dataAddress } from './data-address'
import { Failure } from '../failure'

/** Registered by its name. An import would put the plugin's code into the app, also in browsers. */
const http = registerPlugin<typeof CapacitorHttp>('CapacitorHttp')

/** The phone itself reads from any host; its web view only from those that give leave. */
export async function fetchByPhone(url: string, patience: number): Promise<Response> {
  const { status, headers, data } = await http.get({ url, responseType: 'blob', connectTimeout: patience, readTimeout: patience })
  const content = await fetch(`data:application/octet-stream;base64,${data}`)
  return new Response(await content.blob(), { status, headers })
}

interface Question {
  url: string
  method: string
  header?: Record<string, string>
  body?: XMLHttpRequestBodyInit
  timeout?: number
}

/** Has the phone itself ask: it keeps the cookies of other hosts, which its web view refuses. A JSON answer is parsed already. */
export async function askByPhone({ url, method, header, body, timeout = 60000 }: Question, signal: AbortSignal) {
  const question = {
    url: new URL(url, location.href).href,
    method,
    connectTimeout: timeout,
    readTimeout: timeout,
    ...body instanceof FormData ? await packed(body, header) : { headers: header, data: body?.toString() },
  }
  const aborted = new Promise<never>((_, reject) => {
    const give = () => reject(new Failure('请求已取消'))
    signal.addEventListener('abort', give)
    if (signal.aborted)
      give()
  })
  const answer = http.request(question).catch(() => { throw new Failure('网络错误', 1009) })
  const { status, headers, data } = await Promise.race([answer, aborted])
  return { statusCode: status, header: new Headers(headers), data: data as unknown }
}

/** Writes a form as a browser does. What the phone would write spoils Chinese file names. */
async function packed(form: FormData, header?: Record<string, string>) {
  const written = new Response(form)
  const type = written.headers.get('Content-Type') ?? ''
  const [, data = ''] = (await dataAddress(await written.blob())).split(',')
  return { headers: { ...header, 'Content-Type': type }, data, dataType: 'file' as const }
}
