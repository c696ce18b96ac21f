import { accent, amber, blue, green, pink, red, teal, theme } from '../drawing/colours.ts'
import { tile } from '../drawing/icon.ts'
import { within } from '../drawing/picture.ts'

/** The tools of the home page, from the picture host. */
export const tools = within('/b2b/static/qvtmStatic/images/tools/', {
  'purchase-order-new1.png': tile('clipboard-list', theme),
  'stock1.png': tile('box', blue),
  'waitPaymentDetails1.png': tile('wallet-money', amber),
  'process1.png': tile('shield-check', green),
  'createCustomer1.png': tile('user-plus-rounded', theme),
  'map1.png': tile('map-point-wave', teal),
  'customer1.png': tile('users-group-rounded', blue),
  'varietyInquiry1.png': tile('pills-3', pink),
  'offline-orders1.png': tile('shop-2', accent),
  'allOrder1.png': tile('bill-list', theme),
  'salesVolume1.png': tile('chart-2', blue),
  'controlSales1.png': tile('lock-keyhole', red),
  'team1.png': tile('users-group-two-rounded', theme),
  'teamOrders1.png': tile('clipboard-check', green),
  'outStock1.png': tile('notebook', accent),
  'toker1.png': tile('user-speak-rounded', teal),
  'coupon1.png': tile('ticket-sale', red),
  'searchingMedicine1.png': tile('magnifier-zoom-in', green),
  'complain1.png': tile('chat-square-warning', amber),
  'distributionDoods1.png': tile('streets-map-point', blue),
  'activeCenter1.png': tile('fire', red),
  'salesRanking1.png': tile('ranking', amber),
  'flowInquiry1.png': tile('routing-2', teal),
  'outOfStockOrder1.png': tile('bill-cross', pink),
  'variety-subscription1.png': tile('bell-bing', theme),
  'credit-standing1.png': tile('card-2', blue),
  'return-task1.png': tile('undo-left-round', accent),
})
