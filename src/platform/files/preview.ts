import { askOverPage } from '../dialogs/over-page'

/** Shows pictures over the whole screen, to swipe and enlarge. */
export async function previewPictures(images: string[], startPosition = 0): Promise<void> {
  const { default: PicturePreview } = await import('./PicturePreview.vue')
  await askOverPage(PicturePreview, { images, startPosition })
}
