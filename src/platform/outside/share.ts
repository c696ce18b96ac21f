import { copyText } from './clipboard'
import { dataAddress } from '../files/data-address'
import { inBrowser } from '../phone/device'
import { Failure } from '../failure'

export interface SharedText {
  title?: string
  text?: string
  url?: string
}

/** A browser downloads the file; the phone asks where it shall go. */
export async function saveFile(file: Blob, name: string): Promise<void> {
  if (!inBrowser)
    return sharing(() => shareFromPhone(file, name))
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60000)
}

/**
 * Opens the system's share sheet; a browser without one saves the file instead, and the answer says so. So does one that
 * no longer takes the share for the user's wish, since the file took long to make.
 */
export async function shareFile(file: Blob, name: string): Promise<'shared' | 'saved'> {
  const files = [new File([file], name, { type: file.type })]
  if (inBrowser && !(navigator.canShare?.({ files }) && navigator.userActivation?.isActive !== false)) {
    await saveFile(file, name)
    return 'saved'
  }
  await sharing(() => inBrowser ? navigator.share({ files }) : shareFromPhone(file, name))
  return 'shared'
}

/** Opens the system's share sheet; a browser without one copies the text instead, and the answer says so. */
export async function shareText(message: SharedText): Promise<'shared' | 'copied'> {
  if (inBrowser && !navigator.share) {
    await copyText([message.title, message.text, message.url].filter(Boolean).join('\n'))
    return 'copied'
  }
  const { Share } = await import('@capacitor/share')
  await sharing(() => Share.share(message))
  return 'shared'
}

async function shareFromPhone(file: Blob, name: string) {
  const [{ Filesystem, Directory }, { Share }, data] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/share'),
    dataAddress(file),
  ])
  const { uri } = await Filesystem.writeFile({ path: name, data, directory: Directory.Cache })
  await Share.share({ files: [uri] })
}

async function sharing(act: () => Promise<unknown>): Promise<void> {
  try {
    await act()
  }
  catch (reason) {
    // Browsers and phones tell a cancelled sheet each in their own words.
    throw new Failure(/abort|cancel/i.test(String(reason)) ? 'share:cancel' : '分享失败')
  }
}
