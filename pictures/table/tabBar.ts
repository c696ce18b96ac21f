/*
 * Draws the icons of the tab bars, three sets of them: the plain names, those with naturl_ and
 * those with lc_. A tab has two entries, a grey outline for rest and a filled glyph under the same
 * name with _active for the chosen tab. Everything lies in one folder, so one call of within is
 * enough.
 */
import { blue, deep, green, grey } from '../drawing/colours.ts'
import { bold, duo, line } from '../drawing/icon.ts'
import { zoneEntry } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'

/**
 * Keep the glyph of a pair equal, or the icon changes shape when its tab is chosen. The first two
 * sets leave the active colour to the default of bold; the lc_ set passes deep.accent to stand
 * apart. lc-init.png has no partner.
 */
export const tabBar = within('/static/images/tab-bar/', {
  'index.png': line('home-2', grey),
  'index_active.png': bold('home-2'),
  'shopping_cart.png': line('cart-large-2', grey),
  'shopping_cart_active.png': bold('cart-large-2'),
  'toker.png': line('user-plus-rounded', grey),
  'toker_active.png': bold('user-plus-rounded'),
  'analysis.png': line('chart-square', grey),
  'analysis_active.png': bold('chart-square'),
  'center.png': line('user-rounded', grey),
  'center_active.png': bold('user-rounded'),

  'naturl_index.png': line('home-2', grey),
  'naturl_index_active.png': bold('home-2'),
  'naturl_goods.png': line('bag-check', grey),
  'naturl_goods_active.png': bold('bag-check'),
  'naturl_car.png': line('cart-large-2', grey),
  'naturl_car_active.png': bold('cart-large-2'),
  'naturl_data.png': line('chart-square', grey),
  'naturl_data_active.png': bold('chart-square'),

  'lc-init.png': zoneEntry(),
  'lc_home.png': line('home-2', grey),
  'lc_home_active.png': bold('home-2', deep.accent),
  'lc_msg.png': line('chat-round-dots', grey),
  'lc_msg_active.png': bold('chat-round-dots', deep.accent),
  'lc_main.png': line('user-rounded', grey),
  'lc_main_active.png': bold('user-rounded', deep.accent),

  // The buttons under the share poster, which is one of the tabs.
  'weixin.png': duo('chat-round-dots', green),
  'wechat-moments.png': duo('camera-rotate', blue),
  'save-phone.png': duo('download-minimalistic'),
})
