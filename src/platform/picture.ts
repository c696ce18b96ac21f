import { inBrowser } from './device'

/**
 * The first of these pictures that comes. A canvas can still be exported after drawing it, also when the picture is
 * another host's.
 */
export async function loadPicture(...addresses: string[]): Promise<HTMLImageElement | undefined> {
  for (const address of addresses) {
    const picture = await load(address).catch(() => undefined)
    if (picture)
      return picture
  }
}

async function load(address: string): Promise<HTMLImageElement> {
  const picture = new Image()
  const file = URL.createObjectURL(await read(address))
  picture.src = file
  try {
    await picture.decode()
  }
  finally {
    URL.revokeObjectURL(file)
  }
  return picture
}

async function read(address: string): Promise<Blob> {
  const signal = AbortSignal.timeout(15000)
  const answer = await fetch(address, { signal }).catch(() => readAgain(address, signal))
  if (!answer.ok)
    throw new Error(`${address}: ${answer.status}`)
  return answer.blob()
}

/**
 * Hosts give leave to read only to those who ask for it, and the answer to a plain <img> that lies in the cache lacks
 * it. The phone itself needs no leave.
 */
async function readAgain(address: string, signal: AbortSignal): Promise<Response> {
  if (inBrowser)
    return fetch(address, { signal, cache: 'reload' })
  const { CapacitorHttp } = await import('@capacitor/core')
  const { status, data } = await CapacitorHttp.get({ url: address, responseType: 'blob', connectTimeout: 15000, readTimeout: 15000 })
  return status === 200 ? fetch(`data:image/*;base64,${data}`) : Response.error()
}
