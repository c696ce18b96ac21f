import { inBrowser } from '../phone/device'

/** The first of these pictures that can be loaded. A canvas that draws it can still be exported, also when it is another host's. */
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

const patience = 15000

/** Fetches a picture anew. The cache may hold it from a plain <img>, and that answer lacks the header that lets a canvas read it. */
async function read(address: string): Promise<Blob> {
  const answer = await fetch(address, { cache: 'reload', signal: AbortSignal.timeout(patience) })
    .catch(async (reason) => {
      if (inBrowser)
        throw reason
      const { fetchByPhone } = await import('./fetch-by-phone')
      return fetchByPhone(address, patience)
    })
  if (!answer.ok)
    throw new Error(`${address}: ${answer.status}`)
  return answer.blob()
}
