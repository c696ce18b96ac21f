import { topPage } from './pages'

/** Shows pictures over the whole screen, to swipe and enlarge. */
export async function previewPictures(addresses: string[], startPosition = 0): Promise<void> {
  const [{ showImagePreview }] = await Promise.all([import('vant/es/image-preview'), import('vant/es/image-preview/style')])
  showImagePreview({ images: addresses, startPosition, closeable: true, teleport: topPage()?.element })
}
