import { randomUUID } from 'node:crypto'
import { subject } from '../subject.ts'

/** Pictures that the app has sent, by id. Old ones make room for new ones. */
export const uploads = subject(() => new Map<string, File>())

const most = 200

export function keepUpload(kept: Map<string, File>, file: File) {
  const fileId = randomUUID()
  kept.set(fileId, file)
  if (kept.size > most) kept.delete(kept.keys().next().value!)
  return { fileId, fileUrl: uploadAddress(fileId) }
}

export const uploadAddress = (fileId: string) => `/uploads/${fileId}`
