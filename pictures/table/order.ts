/*
 * Draws the pictures for orders, the cart, coupons and deliveries. Order states that go by several
 * file names are drawn once in a private object and then referred to by name; the rest are drawn
 * where they are listed. The groups follow the folders of the addresses and are spread into one
 * object for table.ts.
 */
import { backdrop, couponStub } from '../drawing/cards.ts'
import { accent, amber, blue, dark, deep, green, grey, pale, red, teal, theme } from '../drawing/colours.ts'
import { bold, disc, duo, line } from '../drawing/icon.ts'
import { badge, dot, heading, seal, stamp } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'
import { scene } from '../drawing/scene.ts'

/**
 * One drawing for each state, so that its file names cannot drift apart: a-zu934.png and
 * wait-pay.png both show pay. States under way are discs, while the two final ones, done and
 * cancelled, are bold glyphs.
 */
const states = {
  review: disc('user-check-rounded', amber),
  confirm: disc('clipboard-check', theme),
  pay: disc('wallet', accent),
  pack: disc('box', blue),
  send: disc('delivery', teal),
  done: bold('check-circle', green),
  cancelled: bold('close-circle', grey),
}

/**
 * The state decides the picture, not the wording of the file name: wait-send.png shows pack, the
 * box, and only yifahuo.png and send.png show the delivery van. Mind the two files called
 * logistics.png: the one directly under images is a whole scene, the one in the logistics folder
 * is a dot drawn with false, the counterpart of logistics-fill.png. Coupons that can no longer be
 * had are told by deep.grey, as in gone.png, against deep.red for received ones.
 */
export const order = {
  ...within('/static/images/order/', {
    'lht-waitapprove.png': states.review,
    'reviewed.png': states.review,
    'confirm.png': states.confirm,
    'a-zu934.png': states.pay,
    'wait-pay.png': states.pay,
    'a-zu932.png': states.pack,
    'wait-send.png': states.pack,
    'dengdaijianhuo.png': disc('hourglass', amber),
    'kaishijianhuo.png': disc('cart-large', blue),
    'jianhuowancheng.png': disc('cart-check', blue),
    'fuhewancheng.png': disc('clipboard-check', theme),
    'duanjian.png': disc('danger-triangle', accent),
    'dabaowancheng.png': disc('box', teal),
    'yifahuo.png': states.send,
    'send.png': states.send,
    'yishouhuo.png': states.done,
    'done.png': states.done,
    'a-zu933.png': states.cancelled,
    'cancel.png': states.cancelled,

    'CASH.png': disc('card', blue),
    'CORPORATE_PAYMENT.png': disc('buildings-2', theme),
    'PAY_DELIVERY.png': disc('hand-money', accent),
    'customer-icon.png': disc('shop', theme),
    'select.png': bold('check-circle'),
    'no-select.png': line('record', pale),
    'share.png': line('share', theme),
    'exceed-date.png': bold('alarm', red),
    'order-item-end.png': badge('已终止', deep.red),
  }),
  ...within('/static/images/cart/', {
    'cart-title.png': heading('购物车', 18, dark),
    'empty.png': scene('cart-large-2'),
    'icon-coupon.png': duo('ticket-sale', red),
    'receive.png': stamp('已领取', deep.red),
    'gone.png': stamp('已抢光', deep.grey),
    'save-money.png': seal('省', deep.red),
  }),
  ...within('/static/images/goods/', {
    'coupon-selected.png': bold('check-circle'),
    'coupon-unselected.png': line('record', pale),
    'tips.png': line('question-circle', grey),
  }),
  ...within('/static/images/icons/', {
    'coupon.png': couponStub(deep.red),
    'huise.png': couponStub(deep.grey),
  }),
  ...within('/static/icons/', {
    'icon-coupon.png': duo('ticket-sale', red),
    'icon-sendcoupon.png': duo('gift', accent),
    'reciver.png': stamp('已领取', deep.red),
  }),
  ...within('/static/images/', {
    'consumption/consumption-card.png': backdrop(343, 220, deep.theme, undefined, 12),
    'logistics.png': scene('delivery'),
    'logistics/no-logistics.png': scene('delivery'),
    'logistics/logistics-fill.png': dot(true),
    'logistics/logistics.png': dot(false),
  }),
  ...within('/b2b/static/qvtmStatic/images/', {
    'haveNoCoupon.png': scene('ticket-sale', accent),
    'noCoupon.png': scene('ticket-sale', accent),
    'procurement/error.png': scene('ticket-sale', accent),
  }),
}
