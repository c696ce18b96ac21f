import { Failure } from './failure'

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

/** The file field works in the phone's web view as in a browser; without `from` the user may choose the album or the camera. */
export function chooseFiles({ count = 9, accept = '', from }: FileChoice = {}): Promise<ChosenFile[]> {
  const field = document.createElement('input')
  field.type = 'file'
  field.accept = accept
  field.multiple = count > 1 && from !== 'camera'
  if (from === 'camera')
    field.capture = 'environment'
  return new Promise((resolve, reject) => {
    field.onchange = () => resolve([...field.files ?? []].slice(0, count).map(file => ({ path: URL.createObjectURL(file), file })))
    field.oncancel = () => reject(new Failure('choose:cancel'))
    field.click()
  })
}

export const choosePictures = (choice: Omit<FileChoice, 'accept'> = {}) => chooseFiles({ ...choice, accept: 'image/*' })
