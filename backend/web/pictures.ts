import type { Context } from 'hono'
import { family } from '../caller.ts'
import { svg } from '../../pictures/drawing/picture.ts'
import { goodsLicences } from '../world/goods-detail.ts'
import { bannerPicture, goodsPicture, licencePicture } from './pictures/drawings.ts'
import { posters } from './pictures/posters.ts'
import { plainText } from '../world/activities.ts'
import { information } from '../world/information.ts'
import { promotions } from '../world/promotions.ts'

/** Pictures of the data, drawn when they are asked for. */
export const pictures = family()

const drawn = (c: Context, svg: string) => c.body(svg, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' })

/** "p1001" of "p1001.png" */
const nameOf = (c: Context) => (c.req.param('file') ?? '').replace(/\.\w+$/, '')

pictures.get('/goods/:file', (c) => {
  const goods = c.get('world').goods.get(nameOf(c))
  return goods ? drawn(c, goodsPicture(goods.drugNm, goods.manufacturer)) : c.notFound()
})

pictures.get('/licences/:file', (c) => {
  const [buyersId = '', value] = nameOf(c).split('-')
  const customer = c.get('world').customers.get(buyersId)
  const licence = customer?.licences.find(licence => licence.value === value)
  return customer && licence ? drawn(c, licencePicture(licence.name, customer.buyersNm)) : c.notFound()
})

pictures.get('/goods-licences/:file', (c) => {
  const [productId = '', number] = nameOf(c).split('-')
  const goods = c.get('world').goods.get(productId)
  const licence = goods && goodsLicences(goods)[Number(number) - 1]
  return licence ? drawn(c, licencePicture(licence.licenseNm, `${goods.drugNm} ${goods.manufacturer}`)) : c.notFound()
})

pictures.get('/banners/:file', (c) => {
  const activity = c.get('world').of(promotions).find(activity => activity.activityId === nameOf(c))
  return activity ? drawn(c, bannerPicture(activity.activityNm, plainText(activity))) : c.notFound()
})

pictures.get('/information/:file', (c) => {
  const entry = c.get('world').of(information).find(entry => entry.informationId === nameOf(c))
  return entry ? drawn(c, bannerPicture(entry.title, entry.subhead)) : c.notFound()
})

pictures.get('/posters/:file', (c) => {
  const poster = posters[Number(nameOf(c)) - 1]
  return poster ? drawn(c, svg(poster)) : c.notFound()
})
