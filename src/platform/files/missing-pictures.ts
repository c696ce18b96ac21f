const pictureOf = ({ target }: Event) => target instanceof HTMLImageElement ? target : undefined

/**
 * Marks pictures that have not come, so that the styles can hide the browser's broken icon,
 * and asks for them again with the network back.
 */
export function markMissingPictures() {
  // These events don't rise from the pictures; they can only be caught on the way down.
  window.addEventListener('error', event => pictureOf(event)?.setAttribute('data-missing', ''), true)
  window.addEventListener('load', event => pictureOf(event)?.removeAttribute('data-missing'), true)
  window.addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-missing]'))
      picture.src = picture.getAttribute('src') ?? ''
  })
}
