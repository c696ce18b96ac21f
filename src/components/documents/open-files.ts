import { $navigateTo } from '@/core/navigation'
import { pageAddress, webAddress } from '@/core/page-address'
import { $copyEnterFp } from '@/core/util/copy'
import { isPdf, isPicture } from '@/core/util/documents'
import { dialog } from '@/platform/dialogs/dialog'
import { previewPictures } from '@/platform/files/preview'

/**
 * Shows the files of a licence. The first says how: a PDF is read alone, pictures all together;
 * another file can only be fetched by its link.
 */
export async function openFiles(addresses: string[], title = '客户资质'): Promise<void> {
  const [first] = addresses
  if (!first)
    return
  if (isPdf(first))
    await $navigateTo({ url: pageAddress('pages/index/prewLic', { url: first, title }) })
  else if (isPicture(first))
    await previewPictures(addresses)
  else if (await dialog({ title: '提示', content: '请复制链接到浏览器后打开查看', confirmText: '复制' }))
    await $copyEnterFp(webAddress(first))
}
