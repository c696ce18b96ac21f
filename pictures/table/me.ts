/*
 * Draws the pictures of the personal page: portraits, order steps, the sales banner, menu entries
 * and team figures. The entries are grouped by folder and spread into one object, which table.ts
 * merges into the whole table. Drawing calls run once, when the module loads, so the entries are
 * fixed values and not functions to call.
 */
import { avatar } from '../drawing/avatar.ts'
import { backdrop, phoneWithChart } from '../drawing/cards.ts'
import { accent, amber, blue, dark, deep, green, grey, pink, red, teal, theme, white } from '../drawing/colours.ts'
import { bold, disc, duo, line } from '../drawing/icon.ts'
import { heading } from '../drawing/marks.ts'
import { within } from '../drawing/picture.ts'

/**
 * The sales banner comes in parts: a deep backdrop of 343 by 80, two white headings and the phone.
 * The headings are white to show up on the backdrop, so a pale one would hide them. Entries
 * without a colour, such as icon-org.png, leave it to the default of duo. The last argument of
 * person.png is a plain colour string, where the other portraits repeat a named colour.
 */
export const me = {
  ...within('/static/images/header/', {
    'header-man2.png': avatar('short', theme, theme),
    'header-woman1.png': avatar('long', pink, pink),
  }),
  ...within('/static/images/member/', {
    'person.png': avatar('short', blue, '#5B6B8C'),
  }),
  ...within('/static/images/main/', {
    'default-header.png': avatar('short', teal, teal),
    'setting-top.png': line('settings', dark),
    'icon-org.png': duo('buildings-2'),
    'serve-cusotmer.png': disc('shop', blue),

    'order-wait-sure.png': duo('clipboard-check'),
    'order-wait-send.png': duo('wallet'),
    'order-wait-pay.png': duo('box'),
    'order-wait-get.png': duo('delivery'),
    'order-finish.png': duo('verified-check'),

    'sales-data-bg.png': backdrop(343, 80, deep.theme, undefined, 10),
    'sales-data-txt-left.png': heading('微大屏', 24, white),
    'sales-data-txt-right.png': heading('销售数据实时看', 14, white),
    'sales-data-phone.png': phoneWithChart(),

    'toker.png': duo('user-plus-rounded', theme),
    'complaint.png': duo('chat-square-warning', amber),
    'drug-registion.png': duo('notebook', accent),
    'drug-search.png': duo('magnifier-zoom-in', green),
    'toker-records.png': duo('user-speak-rounded', teal),
    'commodity.png': duo('lock-keyhole', red),
    'sales-volume.png': duo('chart-2', blue),
    'other-order.png': duo('bill-list', theme),
    'customer-service.png': duo('headphones-round-sound', green),
    'use-point.png': duo('book-bookmark', blue),
    'setting.png': duo('settings', grey),

    'team-goods.png': duo('pills-3', pink),
    'team-order.png': duo('bill-list', theme),
    'top.png': bold('crown', amber),
    'data-order.png': disc('bill-list', theme),
    'data-amount.png': disc('money-bag', amber),
    'data-cash.png': disc('wallet-money', green),
    'data-goods.png': disc('pills-3', pink),
    'data-customer.png': disc('users-group-rounded', blue),
  }),
}
