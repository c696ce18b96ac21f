import { permissionState, requestPermission } from '@/platform/phone/permissions'
import { storage } from '@/core/storage'

const answeredKey = 'albumPermisson'

/**
 * Asks for the album once; `explain` shows and hides the reason beside the phone's own question.
 * A refusal is no obstacle: the phone's picture chooser hands over single pictures without the permission.
 */
export async function askForAlbum(explain: (asking: boolean) => void): Promise<void> {
  if (isAlbumAnswered() || await permissionState('photos') !== 'prompt')
    return
  explain(true)
  try {
    if (await requestPermission('photos') === 'denied')
      albumAnswered()
  }
  finally {
    explain(false)
  }
}

export const isAlbumAnswered = () => Boolean(storage.get(answeredKey))
export const albumAnswered = () => storage.set(answeredKey, 1)
