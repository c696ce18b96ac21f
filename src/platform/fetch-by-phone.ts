import { CapacitorHttp } from '@capacitor/core'
import { dataAddress } from './data-address'
import { Failure } from './failure'

/** The phone itself reads from any host; its web view only from those that give leave. */
export async function fetchByPhone(url: string, patience: number): Promise<Response> {
  const { status, headers, data } = await CapacitorHttp.get({ url, responseType: 'blob', connectTimeout: patience, readTimeout: patience })
  const content = await fetch(`data:application/octet-stream;base64,${data}`)
  return new Response(await content.blob(), { status, headers })
}

interface Question {
  url: string
  method: string
  header?: Record<string, string>
  body?: XMLHttpRequestBodyInit
}

/** The phone keeps the cookies of other hosts; its web view refuses them. JSON comes as what it says. */
export async function askByPhone({ url, method, header, body }: Question, patience: number) {
  const question = {
    url: new URL(url, location.href).href,
    method,
    connectTimeout: patience,
    readTimeout: patience,
    ...body instanceof FormData ? await packed(body, header) : { headers: header, data: body?.toString() },
  }
  const { status, headers, data } = await CapacitorHttp.request(question).catch(() => { throw new Failure('网络错误', 1009) })
  return { statusCode: status, header: new Headers(headers), data: data as unknown }
}

/** Written as a browser does; what the phone would write spoils Chinese file names. */
async function packed(form: FormData, header?: Record<string, string>) {
  const written = new Response(form)
  const type = written.headers.get('Content-Type') ?? ''
  const [, data = ''] = (await dataAddress(await written.blob())).split(',')
  return { headers: { ...header, 'Content-Type': type }, data, dataType: 'file' as const }
}
