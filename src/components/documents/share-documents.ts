import type { Page } from '@/core/navigation'
import { ref } from 'vue'
import { $_msg } from '@/core/util/toast'
import { Failure } from '@/platform/failure'
import { download } from '@/platform/http'
import { shareFile } from '@/platform/outside/share'
import { cleanName, extensionOf } from './file-names'

export interface Document {
  address: string
  /** Without an extension; no two in a bundle are the same. */
  name: string
}

/** Fetches one document. An HTML page that tells of an error is no document, even with the status 200. */
async function fetchDocument({ address, name }: Document): Promise<[name: string, content: Uint8Array]> {
  const { statusCode, header, blob } = await download({ url: address })
  const type = header.get('content-type') ?? ''
  if (statusCode !== 200 || !blob.size || /html|json/.test(type))
    throw new Failure('下载失败')
  return [cleanName(name) + extensionOf(address, type), new Uint8Array(await blob.arrayBuffer())]
}

interface Bundling {
  isPartEnough: boolean
  /** Before each document, counted from 1; false when the rest is not wanted any more. */
  isNextWanted: (count: number) => boolean
}

/** The zip file, and the names of the documents that are not in it. */
async function bundle(documents: Document[], { isPartEnough, isNextWanted }: Bundling): Promise<{ file: Blob, missing: string[] }> {
  const files: Record<string, Uint8Array> = {}
  const missing: string[] = []
  for (const [index, document] of documents.entries()) {
    if (!isNextWanted(index + 1))
      break
    try {
      const [name, content] = await fetchDocument(document)
      files[name] = content
    }
    catch (reason) {
      missing.push(document.name)
      if (!isPartEnough || missing.length === documents.length)
        throw reason
    }
  }
  const { zip } = await import('fflate')
  return new Promise((resolve, reject) => zip(files, { level: 0 }, (error, content) =>
    error ? reject(error) : resolve({ file: new Blob([content as Uint8Array<ArrayBuffer>], { type: 'application/zip' }), missing })))
}

/**
 * Downloads documents one by one and hands them on in one zip file, by the system's share sheet where there is one.
 * Where a part is enough, those that did not arrive are named.
 */
export async function shareDocuments(
  page: Page,
  documents: Document[],
  zipName: string,
  { isPartEnough = false } = {},
): Promise<void> {
  const title = ref('')
  const bundled = await page.behindMask(bundle(documents, {
    isPartEnough,
    isNextWanted(count) {
      title.value = `下载中 ${count}/${documents.length}`
      return !page.isClosed()
    },
  }), title).catch(() => undefined)
  if (!page.isInFront())
    return
  if (!bundled)
    return void $_msg('下载失败')
  const { file, missing } = bundled
  if (missing.length)
    void $_msg(`${missing.join('、')}下载失败`)
  // Rejects also when the user closes the share sheet.
  await shareFile(file, `${cleanName(zipName)}.zip`).catch(() => {})
}
