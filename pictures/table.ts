import type { Folder } from './drawing/picture.ts'
import { customer } from './table/customer.ts'
import { goods } from './table/goods.ts'
import { marks } from './table/marks.ts'
import { me } from './table/me.ts'
import { message } from './table/message.ts'
import { order } from './table/order.ts'
import { promoter } from './table/promoter.ts'
import { share } from './table/share.ts'
import { tabBar } from './table/tabBar.ts'
import { tools } from './table/tools.ts'
import { zone } from './table/zone.ts'

/** Every picture the app names, by its address. Addresses under /b2b/ belong to the picture host. */
export const table: Folder = {
  ...tabBar,
  ...tools,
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
