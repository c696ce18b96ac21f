import type { PosterData } from '@/records/promoters/poster'
import { ask, change } from '@/core/client'

export const saveShareLog = (share: { shareType: 'PRODUCT', shareContent: string, shareRouting: string }) =>
  change.post('shareLog/front/saveShareLog', share, { isQuiet: true })

/** Encoded but for "/" and "=", which the server has always got plain. */
const plainEnough = (text: string) => encodeURIComponent(text).replace(/%(2F|3D)/g, decodeURIComponent)

/** A mini-program code as a PNG picture in Base64. */
export const getShareData = (page: string, scene: string) =>
  ask.post<{ miniProgramCode: string }>(
    `app/userShare/front/getShareData?type=SHARE&page=${plainEnough(page)}&scene=${plainEnough(scene)}`,
  )

/** What the salesman's own invitation to new customers is made of. */
export const getPosterData = () =>
  ask.post<PosterData>('app/userShare/getShareData?type=SHARE')
