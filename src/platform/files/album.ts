/*
 * Puts a picture into the phone's album through the media plugin, or hands it to `saveFile` in a
 * browser. Once the plugin is loaded, whatever fails on the way ends in one and the same Failure.
 */
import { dataAddress } from './data-address'
import { inBrowser, platform } from '../phone/device'
import { Failure } from '../failure'
import { saveFile } from '../outside/share'

/** Puts a picture into the phone's album; a browser downloads it. */
export async function saveToAlbum(picture: Blob, name: string): Promise<void> {
  if (inBrowser)
    return saveFile(picture, name)
  const { Media } = await import('@capacitor-community/media')
  try {
    // Only the last extension goes: "a.b.png" is saved as "a.b".
    await Media.savePhoto({ path: await dataAddress(picture), fileName: name.replace(/\.\w+$/, ''), albumIdentifier: await ownAlbum() })
  }
  catch {
    throw new Failure('保存失败，请检查相册权限')
  }
}

/** Android files pictures only under an album. */
async function ownAlbum(): Promise<string | undefined> {
  if (platform !== 'android')
    return undefined
  const { Media } = await import('@capacitor-community/media')
  const album = { name: '澜禾通' }
  const { path } = await Media.getAlbumsPath()
  // Compared by full path, since an album of the same name may lie elsewhere.
  const known = (await Media.getAlbums()).albums.some(({ identifier }) => identifier === `${path}/${album.name}`)
  if (!known)
    await Media.createAlbum(album)
  return `${path}/${album.name}`
}
