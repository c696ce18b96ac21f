import type { PosterData } from '@/records/promoters/poster'
import { drawBox, drawPicture, drawText } from '@/components/posters/drawing'
import { makePoster, sharpness } from '@/components/posters/make-poster'
import { drawQrCode } from '@/components/posters/qr-code'
import { loadPicture } from '@/platform/files/picture'
import { settings } from '@/settings'

const pictures = `${settings.newimgBaseUrl}lht/image/`
/** Shown for choosing; with a sample where the code will be. */
export const defaultPicture = `${pictures}default-share-page-new.jpg`
const defaultBackground = `${pictures}default-share-new.jpg`

/** The same on every phone, so that the code always lies where the pictures leave room for it. */
export const posterSize = { width: 562, height: 844 }
const codeSize = 160

type Inviter = Pick<PosterData, 'orgId' | 'orgNm' | 'salesmanId'>

/** Where new customers sign up with this salesman. The page there takes the values as they are. */
const registrationAddress = ({ orgId, orgNm, salesmanId }: Inviter) =>
  `${settings.adminUrl || location.origin}/quick-create/index.html#/?orgId=${orgId}&orgNm=${orgNm}&id=${salesmanId}`

export const invitationCode = (inviter: Inviter) => drawQrCode(registrationAddress(inviter), codeSize * sharpness)

/** Without a picture of the back end's, or when it does not come, the default invitation is drawn. */
export async function makeInvitation(picture?: string, code?: HTMLCanvasElement): Promise<Blob> {
  const chosen = picture && await loadPicture(picture)
  const background = chosen || await loadPicture(defaultBackground)
  const { width, height } = posterSize
  const middle = width / 2
  const top = height - 260

  return makePoster(posterSize, (pen) => {
    drawPicture(pen, background, { x: 0, y: 0, ...posterSize })
    if (chosen)
      drawBox(pen, { x: middle - 100, y: top, width: 200, height: 220, radius: 5 }, { fill: 'rgba(255,255,255,0.7)' })
    drawPicture(pen, code, { x: middle - codeSize / 2, y: top, width: codeSize, height: codeSize })
    drawText(pen, '扫码快速注册', { x: middle, y: height - 70, size: 16, colour: '#333333', align: 'center' })
  })
}
