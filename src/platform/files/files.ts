import { platform } from '../phone/device'
import { Failure } from '../failure'

export interface ChosenFile {
  /** An address to show the file with, good for this run of the app. */
  path: string
  file: File
}

export interface FileChoice {
  count?: number
  /** As in a file field: "image/*", ".pdf". */
  accept?: string
  from?: 'album' | 'camera'
}

const takesPictures = (accept: string) => /image|\.jpe?g|\.png/.test(accept)

/** The file field works in the phone's web view as in a browser; without `from` the user may choose the album or the camera. */
export function chooseFiles(choice: FileChoice = {}): Promise<ChosenFile[]> {
  const { count = 9, accept = '', from } = choice
  // Android's web view offers no camera by itself.
  if (platform === 'android' && !from && takesPictures(accept))
    return askForSource().then(from => chooseFiles({ ...choice, from }))

  const field = document.createElement('input')
  field.type = 'file'
  field.accept = from === 'camera' ? 'image/*' : accept
  field.multiple = count > 1 && from !== 'camera'
  if (from === 'camera')
    field.capture = 'environment'
  // The field must be in the document. iPhones otherwise remove it while the user is still choosing, and his choice is lost.
  field.hidden = true
  document.body.append(field)
  return new Promise<ChosenFile[]>((resolve, reject) => {
    field.onchange = () => resolve([...field.files ?? []].slice(0, count).map(file => ({ path: URL.createObjectURL(file), file })))
    field.oncancel = () => reject(new Failure('choose:cancel'))
    field.click()
  }).finally(() => field.remove())
}

async function askForSource(): Promise<'camera' | 'album'> {
  const { pickAction } = await import('../dialogs/action-picker')
  const chosen = await pickAction(['拍照', '从手机选择'])
  if (chosen === undefined)
    throw new Failure('choose:cancel')
  return chosen === 0 ? 'camera' : 'album'
}

export const choosePictures = (choice: Omit<FileChoice, 'accept'> = {}) => chooseFiles({ ...choice, accept: 'image/*' })
