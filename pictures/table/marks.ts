import { accent, blue, dark, deep, green, grey, pale, red, theme, white } from '../drawing/colours.ts'
import { bold, disc, duo, floating, line, tile } from '../drawing/icon.ts'
import { spinner, stamp } from '../drawing/marks.ts'
import { goodsBox } from '../drawing/goods.ts'
import { within } from '../drawing/picture.ts'
import { scene } from '../drawing/scene.ts'

/** Arrows, ticks and other small marks used all over the app. */
export const marks = {
  ...within('/static/images/', {
    'nodata.png': scene('box-minimalistic'),
    'home/shop.png': goodsBox(),
    'not-archived.png': stamp('未建档', deep.grey),
    'under-goods.png': stamp('已下架', deep.red),
  }),
  ...within('/static/images/index/', {
    'check.png': bold('check-circle'),
    'checkSure.png': bold('check-square'),
    'checkbox.png': line('stop', pale),
    'jumpCart.png': floating('cart-large-2'),
    'set.png': tile('widget-add', grey),
    'top.png': floating('double-alt-arrow-up'),
  }),
  ...within('/static/images/icons/', {
    'top_click.png': floating('double-alt-arrow-up'),
    'close.png': bold('close-circle', pale),
    'del.png': bold('close-circle', pale),
    'icon_shaixuan.png': line('filter', dark),
    'phone.png': line('smartphone', grey),
    'success.png': bold('check-circle', green),
    'failure.png': bold('danger-circle', accent),
    'team.png': disc('users-group-rounded', theme),
    'gift.png': duo('gift', red),
    'order_byself.png': disc('shop-2', accent),
    'order_express.png': disc('delivery', blue),
    'order_pos.png': disc('map-point', theme),
    // These three stand on a coloured page head.
    'shenhe.png': bold('hourglass-line', white),
    'icon-chulizhon.png': bold('refresh-circle', white),
    'order_complete.png': bold('check-circle', white),
  }),
  ...within('/static/icons/', {
    'tips.png': bold('info-circle', theme),
    'icon-proup-shen.png': line('close', grey),
    'copy-template.png': line('copy', theme),
    'application-edit.png': line('pen-2', theme),
    'icon-business.png': duo('shop-2'),
    'icon-msg.png': duo('document-text'),
    'icon-customer-header.png': duo('user-id'),
    'cart.png': duo('cart-large-2'),
    'stock-icon.png': duo('box'),
  }),
  ...within('/b2b/static/qvtmStatic/images/', {
    'home/shop.png': goodsBox(),
    'loading.png': spinner(),
  }),
}
