const pictureOf = ({ target }: Event) => target instanceof HTMLImageElement ? target : undefined

/**
 * Marks pictures that have not come, so that the styles can hide the browser's broken icon,
 * and asks for them again with the network back.
 */
export function markMissingPictures() {
  // These events don't bubble up from the pictures, but can be heard in the capture phase.
  window.addEventListener('error', event => pictureOf(event)?.setAttribute('data-missing', ''), true)
  window.addEventListener('load', event => pictureOf(event)?.removeAttribute('data-missing'), true)
  window.addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-missing]'))
      picture.src = picture.getAttribute('src') ?? ''
  })
}
