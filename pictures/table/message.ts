/*
 * Draws the pictures of the message pages, from the kinds of message to the offers of the activity
 * centre. They share one folder, so a single call of within makes the whole object and nothing has
 * to be spread.
 */
import { backdrop } from '../drawing/cards.ts'
import { accent, amber, blue, deep, green, red, teal, theme } from '../drawing/colours.ts'
import { disc, duo, tile } from '../drawing/icon.ts'
import { within } from '../drawing/picture.ts'

/**
 * The first five subjects appear twice, as a tile and as an icon- disc with the same glyph and
 * colour: an order is bill-list in theme both times. Change the two together.
 */
export const message = within('/static/images/message/', {
  'order.png': tile('bill-list', theme),
  'purchase-order.png': tile('clipboard-list', blue),
  'complaint.png': tile('chat-square-warning', amber),
  'supplement.png': tile('box', green),
  'qualifications.png': tile('diploma', red),

  'icon-order.png': disc('bill-list', theme),
  'icon-purchase-order.png': disc('clipboard-list', blue),
  'icon-complaint.png': disc('chat-square-warning', amber),
  'icon-supplement.png': disc('box', green),
  'icon-qualifications.png': disc('diploma', red),
  'variety-tracking.png': disc('bell-bing', teal),

  'notice-off.png': disc('bell-off', amber),

  'active-center.png': backdrop(375, 160, deep.red),
  'all.png': disc('widget', theme),
  'clock.png': disc('alarm', red),
  'one-price.png': disc('tag-price', accent),
  'full-price.png': disc('ticket-sale', amber),
  'add-price.png': disc('cart-plus', green),
  'pack-icon.png': duo('gift', red),
})
