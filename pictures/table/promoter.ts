import { avatar } from '../drawing/avatar.ts'
import { accent, theme } from '../drawing/colours.ts'
import { disc, duo, floating } from '../drawing/icon.ts'
import { spinner } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'

/** The pages of the salesmen who work on their own account. */
export const promoter = within('/static/images/natural/', {
  'person-header.png': avatar('short', accent, accent),
  'index-customer.png': disc('shop', theme),
  'select-customer.png': floating('cart-large-2'),
  'create-customer.png': floating('user-plus-rounded'),
  'loading.png': spinner(),
  'order-0.png': duo('wallet'),
  'order-1.png': duo('hourglass-line'),
  'order-2.png': duo('pie-chart-2'),
  'order-3.png': duo('verified-check'),
  'order-4.png': duo('bill-cross'),
})
