import { backdrop } from '../drawing/cards.ts'
import { accent, blue, deep, green, grey, white } from '../drawing/colours.ts'
import { bold, disc, duo } from '../drawing/icon.ts'
import { corner, stripes } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'
import { scene } from '../drawing/scene.ts'

/** The cloud-procurement zone. */
export const zone = {
  ...within('/static/images/lc/', {
    'INDICATION.png': duo('stethoscope', accent),
    'USER_TYPE.png': duo('users-group-rounded', accent),
  }),
  ...within('/static/images/lc-img/', {
    'new-feedback.png': corner('新反馈', deep.accent),
    'message/buyorder-icon.png': disc('cart-large-2', accent),
    'message/salseorder-icon.png': disc('bill-list', blue),
    'message/message-default.png': scene('chat-round-dots', accent),
  }),
  ...within('/static/images/lc/main/', {
    'main-header-bg.png': backdrop(375, 180, deep.accent, 'garage'),
    'header-container-bg.png': stripes(4),
    'line.png': stripes(2),
    'company.png': bold('buildings-2', white),
    'phone.png': bold('phone', accent),
    'address.png': disc('map-point', accent),
    'message.png': duo('chat-round-money', accent),
    'personal.png': duo('user-id', blue),
    'purchase-wait.png': duo('bill-list', accent),
    'purchase-send.png': duo('delivery', accent),
    'purchase-success.png': duo('verified-check', accent),
    'purchase-fail.png': duo('bill-cross', grey),
    'sales-wait.png': duo('bill-list', green),
    'sales-send.png': duo('delivery', green),
    'sales-success.png': duo('verified-check', green),
    'sales-fail.png': duo('bill-cross', grey),
  }),
}
