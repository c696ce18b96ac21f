import type { LicensePicture } from '@/records/app/picture'
import { until } from '@vueuse/core'
import { computed, ref, watch } from 'vue'

interface Options<Found> {
  pictures: () => LicensePicture[]
  read: (url: string) => Promise<Found | undefined>
  /**
   * Called with what was read from the newest readable picture. With nothing when that picture was removed; the others are
   * read again then.
   */
  found: (reading: Found | undefined) => void
  /** Address of the picture that counts from the start. */
  source?: string
}

/** Reads each picture of a licence when it has been uploaded. */
export function useReading<Found>({ pictures, read, found, source = '' }: Options<Found>) {
  const running = ref(0)
  let begun = 0
  let counts = 0
  const isThere = (url: string) => pictures().some(picture => picture.url === url)

  async function look({ url }: LicensePicture) {
    const mine = ++begun
    running.value += 1
    // Of a failure the user has been told; then he types.
    const reading = await read(url).catch(() => undefined)
    if (reading && isThere(url) && mine > counts) {
      counts = mine
      source = url
      found(reading)
    }
    running.value -= 1
  }

  watch(pictures, (now, before) => {
    const isLost = source && !isThere(source)
    if (isLost) {
      source = ''
      found(undefined)
    }
    const known = isLost ? [] : before.map(picture => picture.url)
    now.filter(({ fileId, url }) => fileId && !known.includes(url)).forEach(look)
  }, { flush: 'sync' })

  return {
    isReading: computed(() => running.value > 0),
    allRead: () => until(running).toBe(0),
  }
}
