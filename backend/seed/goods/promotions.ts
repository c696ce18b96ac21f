/*
 * Seeds the promotions of all kinds: sales, fixed prices, group buys, reductions, add-ons and set
 * meals. They draw on goods that can be ordered and are not special drugs. `campaign` supplies the
 * name and dates, `offersFor` the prices per product, and `keepApart` then removes overlaps among
 * the price activities. All draws come from one source in the order of the code, so a new entry in
 * the middle changes the goods of those after it.
 */
import type { Product } from '../../world/goods/goods.ts'
import type { AddOnRule, Offer, PriceActivity, Promotion, SetMeal } from '../../world/promotions/promotions.ts'
import { Random } from '../random.ts'
import { promotions } from '../../world/promotions/promotions.ts'
import { starts } from '../../world/subject.ts'
import { noLot } from '../../world/cart/lines.ts'
import { isSpecialDrug } from '../../world/goods/goods.ts'
import { midnight } from '../../world/time.ts'
import { hour, now } from '../moments.ts'
import { sellable } from './goods.ts'

/** Each kind without its id. */
type Seed<Kind> = Kind extends Promotion ? Omit<Kind, 'activityId'> : never

/**
 * What `campaign` fills in for each kind. By default a promotion began at midnight three days ago
 * and ends one second before the midnight twelve days ahead; a negative `began`, as in the
 * preview, puts the start in the future.
 */
type Campaign = Pick<Promotion, 'activityNm' | 'about' | 'tag' | 'starts' | 'ends' | 'excludes'>

/** A promotion that began some days ago and goes on for some days. */
const campaign = (activityNm: string, tag: string, about: string, began = 3, lasts = 12): Campaign =>
  ({ activityNm, tag, about: `<p>${about}</p>`, starts: midnight(began), ends: midnight(-lasts) - 1000 })

/**
 * Offers by `productId`: a price of 1,250 at share 0.82 becomes 1,025. What `more` returns is
 * spread last, so it can replace the quota and the order steps taken from the product.
 */
const offersFor = (goods: Product[], share: number, more: (product: Product, index: number) => Partial<Offer>) =>
  new Map(goods.map((entry, index): [string, Offer] => [entry.productId, {
    price: Math.round(entry.price * share),
    quota: 300,
    from: entry.minOrderQuantity,
    step: entry.minBuyMultiple,
    ...more(entry, index),
  }]))

function priceActivities(random: Random, range: Product[], customerIds: string[]): Seed<PriceActivity>[] {
  // Called once per offer, so each product has its own quota; about one in three gets no limit per
  // customer.
  const quota = () => ({ quota: random.between(20, 300), perCustomer: random.pick([undefined, 20, 50]) })
  // Goods with several lots, so that the clearance can name the first one, which expires soonest,
  // while others remain.
  const old = range.filter(({ lots }) => lots.length > 1)
  const group = (atOnce: boolean) => ({ size: 5, joined: random.some(customerIds, random.between(1, 7)), atOnce })
  // Where an entry sets `ends` itself, that has to stand after `campaign`, whose own end would
  // otherwise win.
  return [
    {
      activityType: 'DISCOUNT',
      ...campaign('周三秒杀日', '秒杀', '限时限量，抢完恢复原价'),
      badge: 'CORNER',
      offers: offersFor(random.some(range, 12), 0.82, quota),
    },
    {
      activityType: 'DISCOUNT',
      ...campaign('最后两小时', '秒杀', '<b>两小时后结束</b>，结束后恢复原价'),
      ends: now + 2 * hour,
      offers: offersFor(random.some(range, 6), 0.75, () => ({ quota: 40, limit: { quantity: 20, daily: true } })),
    },
    {
      activityType: 'FIXED',
      ...campaign('慢病用药一口价', '一口价', '活动期间固定价供货，十件起购'),
      offers: offersFor(random.some(range, 12), 0.88, ({ minBuyMultiple }) => ({ from: 10, step: Math.max(5, minBuyMultiple) })),
    },
    {
      activityType: 'FIXED',
      ...campaign('近效期特惠', '一口价', '仅限指定批号，售完即止'),
      clearance: true,
      offers: offersFor(old.slice(0, 5), 0.6, ({ lots }) => ({ quota: 100, lot: { ...noLot, batch: lots[0]!.batch } })),
    },
    {
      activityType: 'FIXED',
      ...campaign('连锁药店专享价', '一口价', '诊所不参与'),
      excludes: ['1'],
      badge: 'WHOLE',
      offers: offersFor(random.some(range, 8), 0.8, quota),
    },
    {
      activityType: 'GROUP_ACTIVITY',
      ...campaign('基层诊所拼团', '拼团', '五人成团，十件起拼'),
      group: group(false),
      offers: offersFor(random.some(range, 8), 0.8, ({ minBuyMultiple }) => ({ from: 10, step: minBuyMultiple })),
    },
    {
      activityType: 'GROUP_ACTIVITY',
      ...campaign('直采拼团', '拼团', '单独结算，下单即参团'),
      group: group(true),
      offers: offersFor(random.some(range, 6), 0.7, quota),
    },
    { activityType: 'DISCOUNT', ...campaign('周末预告场', '秒杀', '周末开始，提前备货', -2, 5), offers: offersFor(random.some(range, 6), 0.8, quota) },
  ]
}

/**
 * Who may not join an activity is told that he buys at the ordinary price, and nobody shall join a group buy only because he
 * buys more in a sale: the goods of both are in no other activity.
 */
function keepApart(activities: Seed<PriceActivity>[]) {
  // Picks the activity with `excludes` and the group buy that isn't `atOnce`. The comparison with
  // `false` matters, since activities without a group give `undefined`.
  for (const { offers } of activities.filter(({ excludes, group }) => excludes || group?.atOnce === false)) {
    const others = activities.filter(activity => activity.offers !== offers)
    // Only the picked activity loses the product. The two are handled one after the other, so a
    // product found in just these two leaves the first and stays in the second. Deleting from a
    // map while going through its keys is allowed.
    for (const productId of offers.keys()) if (others.some(other => other.offers.has(productId))) offers.delete(productId)
  }
  return activities
}

function addOnRules(range: Product[]): AddOnRule[] {
  // Prices are at least one cent: 10 percent of 4 cents would round to 0. The rules below use
  // indexes 0 to 4, so the range must hold five goods.
  const at = (index: number, share: number, quantity: number) =>
    ({ productId: range[index]!.productId, quantity, price: Math.max(1, Math.round(range[index]!.price * share)) })
  return [
    { ruleId: 'r1', counts: 'AMOUNT', full: 20_000, combinations: [
      { level: 1, name: '防护组合', goods: [at(0, 0.1, 2), at(1, 0.3, 1)] },
      { level: 2, name: '常备组合', quota: 30, goods: [at(2, 0.4, 2)] },
    ] },
    {
      ruleId: 'r2',
      counts: 'PRODUCT',
      full: 100,
      combinations: [{ level: 1, name: '囤货组合', goods: [at(3, 0.2, 5)] }, { level: 2, name: '已抢光的组合', quota: 0, goods: [at(4, 0.2, 1)] }],
    },
  ]
}

/**
 * The first product comes once, the others at twice their buying multiple, each at 85 percent of
 * its price.
 */
const setMeal = (activityType: SetMeal['activityType'], name: string, goods: Product[], more: Partial<SetMeal> = {}): Seed<SetMeal> => ({
  activityType,
  ...campaign(name, '套餐', '组合购买更优惠'),
  goods: goods.map(({ productId, price, minBuyMultiple }, index) =>
    ({ productId, quantity: index ? minBuyMultiple * 2 : 1, price: Math.round(price * 0.85) })),
  ...more,
})

starts(promotions, ({ goods, customers }) => {
  const random = new Random(15)
  const range = sellable([...goods.values()]).filter(entry => !isSpecialDrug(entry))
  // Add-ons and set meals hand out small numbers, so they take goods that can be bought one by one
  // and cost less than 100 yuan.
  const singles = range.filter(entry => entry.minBuyMultiple === 1 && entry.price < 10_000)
  const seeds: Seed<Promotion>[] = [
    ...keepApart(priceActivities(random, range, [...customers.keys()])),
    {
      activityType: 'FULL_REDUCE_SEND',
      ...campaign('满 500 元减 20 元', '满减送', '满 500 元减 20 元，满 1000 元减 50 元并赠礼'),
      productIds: random.some(range, 40).map(entry => entry.productId),
      steps: [
        { full: 50_000, off: 2000, gifts: [] },
        { full: 100_000, off: 5000, gifts: [{ productId: range.at(-1)!.productId, quantity: 2 }] },
      ],
    },
    {
      activityType: 'ADDITIONAL_ACTIVITY',
      ...campaign('加价换购', '加价购', '满 200 元或满 100 件可换购'),
      productIds: random.some(range, 20).map(entry => entry.productId),
      rules: addOnRules(random.some(singles, 5)),
    },
    setMeal('FIXED_PACKAGE', '感冒常备套餐', random.some(singles, 3), { quota: 50, limit: { quantity: 5, daily: false } }),
    setMeal('FIXED_PACKAGE', '门诊基础套餐', random.some(singles, 4), { limit: { quantity: 3, daily: true } }),
    setMeal('COLLOCATION_PACKAGE', '慢病搭配套餐', random.some(singles, 4)),
    setMeal('COLLOCATION_PACKAGE', '家庭药箱搭配', random.some(singles, 3), { quota: 8 }),
  ]
  // Ids follow the place in the list: the eight price activities are `a101` to `a108`, the set
  // meals `a111` to `a114`.
  return seeds.map((seed, index): Promotion => ({ ...seed, activityId: `a${101 + index}` }))
})
