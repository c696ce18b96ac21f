/*
 * Sets up what two promoters can sell, where, what they applied for and what lies in their carts,
 * and links past orders to offers. An offer's id is tg plus the digits of its product id, and
 * applications, cart lines and order lines all refer to it that way. rememberPromotions changes
 * the world in place, so orders, goods and salesmen have to be there before it runs.
 */
import type { Application } from '../../world/promoters/applications.ts'
import type { Offer } from '../../world/promoters/offers.ts'
import type { Product } from '../../world/goods/goods.ts'
import type { World } from '../../world/world.ts'
import { counts } from '../../world/orders/orders.ts'
import { isPromoter } from '../../world/people/people.ts'
import { promotionApplications } from '../../world/promoters/applications.ts'
import { promoterCarts } from '../../world/promoters/carts.ts'
import { commissionOf, settlements } from '../../world/promoters/commission.ts'
import { offers, promoterAreas } from '../../world/promoters/offers.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'

/**
 * These are positions in the list of salesmen, so they follow the order of the account seeds.
 */
const [promoter, agent] = ['s4', 's5']
const [hangzhou, ningbo, jiaxing] = ['330100', '330200', '330400']

type Terms = Partial<Offer> & { productId: string }

/** Current offers, the newest first. */
const current: Terms[] = [
  { productId: 'p1005', area: [hangzhou, ningbo, jiaxing], labels: ['新品', '高佣'], remarks: '请在推广前确认客户资质' },
  { productId: 'p1030', area: 'ALL', labels: ['全国可推'] },
  { productId: 'p1025', area: ['440000'], labels: ['华南专供'] },
  { productId: 'p1034', area: ['330000'] },
  { productId: 'p1022', area: ['330000'], labels: ['基药'] },
  { productId: 'p1001', area: ['330000'], labels: ['爆款'] },
  { productId: 'p1037', area: ['330000'], minBuyMultiple: 3, left: 10, labels: ['限量'] },
  { productId: 'p1273', area: ['330000'], labels: ['药食同源'] },
  { productId: 'p1011', area: ['330000'], labels: ['近效期'] },
  { productId: 'p1049', area: ['330000'], buyerTypeCodes: ['2', '3'] },
  { productId: 'p1016', area: 'ALL', isOpen: true },
  ...['p1002', 'p1003', 'p1004', 'p1006', 'p1007', 'p1009', 'p1010', 'p1015', 'p1019', 'p1020', 'p1027', 'p1038']
    .map(productId => ({ productId, area: ['330000'] })),
]

/**
 * The fee is 3 to 7 percent of the price, chosen by the product number: for p1034 the remainder is
 * 4, so a price of 1000 gives 70. It never falls below 1. Terms come last and override any
 * default.
 */
const offerFor = ({ productId, price }: Product, terms: Partial<Offer>): Offer => ({
  popularizeId: `tg${productId.slice(1)}`,
  productId,
  created: midnight(300),
  price,
  fee: Math.max(1, Math.round(price * (0.03 + Number(productId.slice(1)) % 5 / 100))),
  area: 'ALL',
  buyerTypeCodes: [],
  minBuyMultiple: 1,
  labels: [],
  remarks: '',
  ...terms,
})

// Each entry is six days older than the one before: the first gets midnight(1), the third
// midnight(13). Every productId listed has to exist in goods.
starts(offers, ({ goods }) => new Map(current.map((terms, index) => {
  const offer = offerFor(goods.get(terms.productId)!, { created: midnight(index * 6 + 1), ...terms })
  return [offer.popularizeId, offer]
})))

starts(promoterAreas, () => new Map([[promoter, ['330000', '310000']], [agent, [jiaxing, '330600']]]))

/** By product, how far each promoter has come. What is missing he has not applied for. */
const states: Record<string, Partial<Record<string, Application['state']>>> = {
  [promoter]: {
    p1034: 'WAIT_APPROVE',
    p1022: 'APPROVE_FAILURE',
    ...Object.fromEntries(current.slice(5).filter(terms => !terms.isOpen).map(({ productId }) => [productId, 'APPROVE_SUCCESS' as const])),
  },
  [agent]: {
    p1034: 'WAIT_APPROVE',
    p1022: 'APPROVE_FAILURE',
    p1001: 'APPROVE_SUCCESS',
    p1037: 'APPROVE_SUCCESS',
    p1273: 'APPROVE_SUCCESS',
  },
}

// The first promoter's approvals are taken from current by position, from the sixth entry on
// without the open one, so reordering that list changes them. Each salesman in states needs an
// account, whose phone is read here.
starts(promotionApplications, world => Object.entries(states)
  .flatMap(([salesmanId, byProduct]) => Object.entries(byProduct).map(([productId, state]): Application => ({
    applicationId: `ts-${salesmanId}-tg${productId.slice(1)}`,
    salesmanId,
    popularizeId: `tg${productId.slice(1)}`,
    created: midnight(20),
    area: salesmanId === agent ? world.of(promoterAreas).get(agent)! : ['330000'],
    explain: '在当地有稳定的终端客户',
    phone: world.accounts.find(account => account.salesmanId === salesmanId)!.mobile,
    state: state!,
    returnReason: state === 'APPROVE_FAILURE' ? '所填区域暂无可服务客户，请缩小推广区域后重新申请' : '',
  }))))

// Carts are keyed by salesman and customer. The itemKeys only look like offer ids; lastKey lies
// above the six in use. Quantities respect the offer's multiple, as with 3 pieces of tg1037.
starts(promoterCarts, () => ({
  lastKey: 10,
  carts: new Map([
    [`${promoter} b1036`, { lines: [
      { itemKey: 'tg1', popularizeId: 'tg1001', quantity: 20, selected: true },
      { itemKey: 'tg2', popularizeId: 'tg1037', quantity: 3, selected: true },
      { itemKey: 'tg3', popularizeId: 'tg1011', quantity: 5, selected: false },
      { itemKey: 'tg4', popularizeId: 'tg1034', quantity: 2, selected: true },
    ] }],
    [`${promoter} b1039`, { lines: [{ itemKey: 'tg5', popularizeId: 'tg1002', quantity: 10, selected: true }] }],
    [`${agent} b1040`, { lines: [{ itemKey: 'tg6', popularizeId: 'tg1001', quantity: 10, selected: true }] }],
  ]),
}))

/** What promoters have sold was on offer then, in the app alone. The commission of older orders has been paid, of some in part. */
export function rememberPromotions(world: World) {
  // This is the world's own map, so an ended offer made for one order is found again by the next
  // order with that product.
  const kept = world.of(offers)
  const sold = [...world.orders.values()]
    .filter(order => isPromoter(world.salesmen.find(({ salesmanId }) => salesmanId === order.salesmanId)))
  sold.forEach((order, index) => {
    order.isOffline = false
    for (const line of order.lines) {
      const id = `tg${line.productId.slice(1)}`
      const offer = kept.get(id) ?? offerFor(world.goods.get(line.productId)!, { isOver: true })
      kept.set(id, offer)
      line.promoted = { popularizeId: id, fee: offer.fee }
    }
    // An order is settled only if its twelfth day lies before today: one made at noon twelve days
    // ago gives noon today and is left out. Its lines have received their fees by then all the
    // same.
    const time = order.created + 12 * DAY
    if (order.processStatCode !== 'FINISH' || !counts(order) || time >= midnight()) return
    // The fifth of every nine promoter orders is paid by half, rounded up, so 25 becomes 13. The
    // index also counts orders that weren't settled. A commission of zero leaves no settlement.
    const amount = commissionOf(world, order)
    if (amount) world.of(settlements).push({ orderId: order.orderId, time, amount: index % 9 === 4 ? Math.ceil(amount / 2) : amount })
  })
}
