import { avatar } from '../drawing/avatar'
import { accent, theme } from '../drawing/colours'
import { disc, duo, floating } from '../drawing/icon'
import { spinner } from '../drawing/marks'
import { within } from '../drawing/picture'

/** The pages of the salesmen who work on their own account. */
export const promoter = within('/static/images/natural/', {
  'person-header.png': avatar('short', accent, accent),
  'index-customer.png': disc('shop', theme),
  'select-customer.png': floating('cart-large-2'),
  'create-customer.png': floating('user-plus-rounded'),
  'loading.png': spinner(),
  'top.png': floating('double-alt-arrow-up'),
  'order-0.png': duo('wallet'),
  'order-1.png': duo('hourglass-line'),
  'order-2.png': duo('pie-chart-2'),
  'order-3.png': duo('verified-check'),
  'order-4.png': duo('bill-cross'),
})
