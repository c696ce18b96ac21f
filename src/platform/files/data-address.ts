import { Failure } from '../failure'

/** A file as a data address, the form in which the phone's plugins take it. */
export function dataAddress(file: Blob): Promise<string> {
  const reader = new FileReader()
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(new Failure('文件读取失败'))
    reader.readAsDataURL(file)
  })
}
