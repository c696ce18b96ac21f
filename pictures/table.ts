import type { Folder } from './drawing/picture'
import { customer } from './table/customer'
import { goods } from './table/goods'
import { marks } from './table/marks'
import { me } from './table/me'
import { message } from './table/message'
import { order } from './table/order'
import { promoter } from './table/promoter'
import { share } from './table/share'
import { tabBar } from './table/tabBar'
import { moreTools, tools } from './table/tools'
import { zone } from './table/zone'

/** Every picture the app names, by its address. Addresses under /b2b/ belong to the picture host. */
export const table: Folder = {
  ...tabBar,
  ...tools,
  ...moreTools,
  ...me,
  ...message,
  ...marks,
  ...customer,
  ...order,
  ...goods,
  ...promoter,
  ...zone,
  ...share,
}
