import { CapacitorHttp } from '@capacitor/core'

/** The phone itself reads from any host; its web view only from those that give leave. */
export async function fetchByPhone(url: string, patience: number): Promise<Response> {
  const { status, headers, data } = await CapacitorHttp.get({ url, responseType: 'blob', connectTimeout: patience, readTimeout: patience })
  const content = await fetch(`data:application/octet-stream;base64,${data}`)
  return new Response(await content.blob(), { status, headers })
}
