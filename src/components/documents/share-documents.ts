import { $_msg } from '@/core/util/toast'
import { Failure } from '@/platform/failure'
import { download } from '@/platform/http'
import { hideLoading, showLoading } from '@/platform/loading'
import { shareFile } from '@/platform/share'
import { cleanName, extensionOf } from './file-names'

export interface Document {
  address: string
  /** Without an extension; no two in a bundle are the same. */
  name: string
}

/** A page that says what went wrong is no document, whatever its status. */
async function fetchDocument({ address, name }: Document): Promise<[name: string, content: Uint8Array]> {
  const { statusCode, header, blob } = await download({ url: address })
  const type = header.get('content-type') ?? ''
  if (statusCode !== 200 || !blob.size || /html|json/.test(type))
    throw new Failure('下载失败')
  return [cleanName(name) + extensionOf(address, type), new Uint8Array(await blob.arrayBuffer())]
}

async function bundle(documents: Document[]): Promise<Blob> {
  const files: Record<string, Uint8Array> = {}
  for (const [index, document] of documents.entries()) {
    showLoading({ title: `下载中 ${index + 1}/${documents.length}`, mask: true })
    const [name, content] = await fetchDocument(document)
    files[name] = content
  }
  const { zip } = await import('fflate')
  return new Promise((resolve, reject) => zip(files, { level: 0 }, (error, content) =>
    error ? reject(error) : resolve(new Blob([content as Uint8Array<ArrayBuffer>], { type: 'application/zip' }))))
}

/** Downloads documents one by one and hands them on in one zip file, by the system's share sheet where there is one. */
export async function shareDocuments(documents: Document[], zipName: string): Promise<void> {
  let file: Blob
  try {
    file = await bundle(documents)
  }
  catch {
    void $_msg('下载失败')
    return
  }
  hideLoading()
  // Closing the share sheet is a failure too.
  await shareFile(file, `${cleanName(zipName)}.zip`).catch(() => {})
}
