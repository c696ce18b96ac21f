/*
 * Draws the price strips, price seals and set-offer pictures of the goods pages, with two icons
 * for the member pages. The two folders are joined by spreading, and table.ts adds the result
 * after me.ts, which also fills the member folder; a name used in both would show the picture from
 * here.
 */
import { priceStrip, setOffers } from '../drawing/activity.ts'
import { accent, amber, deep, green, red, theme } from '../drawing/colours.ts'
import { bold, duo } from '../drawing/icon.ts'
import { seal } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'

/**
 * Discount, fixed price and group each have a strip and an icon with the same glyph: the strip
 * takes the deep shade, the icon the plain one. Change both together.
 */
export const goods = {
  ...within('/static/images/', {
    'goods-detail-discount.png': priceStrip('限时秒杀', 'alarm', deep.red),
    'goods-detail-discount-icon.png': bold('alarm', red),
    'goods-detail-fixed.png': priceStrip('一口价', 'tag-price', deep.accent),
    'goods-detail-fixed-icon.png': bold('tag-price', accent),
    'goods-detail-group.png': priceStrip('拼团', 'users-group-rounded', deep.theme),
    'goods-detail-group-icon.png': bold('users-group-rounded', theme),
    'goods-detail-largest.png': seal('高', deep.red),
    'goods-detail-smallest.png': seal('低', deep.green),
    'goods-detail-package1.png': bold('double-alt-arrow-up', accent),
    'goods-detail-package2.png': setOffers(),
  }),
  ...within('/static/images/member/', {
    'icon-apply.png': duo('cart-plus', amber),
    'icon-seek.png': duo('magnifier-zoom-in', green),
  }),
}
