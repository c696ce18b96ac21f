/*
 * Builds the zone's view of each existing product: who offers it at what price, stock and lot, and
 * with which marks and labels. One product gets fixed offers from all companies, worked out from
 * their places, while the others draw theirs from a seeded source. A price or stock of 0 stands
 * for having none.
 */
import type { LcProduct } from '../../../src/records/zone/zone-goods.ts'
import type { Product } from '../../world/goods/goods.ts'
import type { Offer } from '../../world/zone/zone-goods.ts'
import { starts } from '../../world/subject.ts'
import { dateText, DAY, midnight } from '../../world/time.ts'
import { zoneCompanies } from '../../world/zone/companies.ts'
import { zoneGoods } from '../../world/zone/zone-goods.ts'
import { Random } from '../random.ts'

const labels: Record<string, LcProduct['labelListMap']> = {
  抗感染: { INDICATION: ['上呼吸道感染', '支气管炎', '泌尿系统感染'], SELLING: ['终端热销', '集团直采'] },
  心脑血管: { INDICATION: ['高血压', '冠心病'], USER_TYPE: ['中老年人'], SELLING: ['慢病常备', '集团直采'] },
  内分泌: { INDICATION: ['2型糖尿病'], USER_TYPE: ['成人', '中老年人'] },
  消化系统: { INDICATION: ['胃酸过多', '消化不良', '腹泻'], USER_TYPE: ['成人'] },
  解热镇痛: { INDICATION: ['发热', '头痛', '关节痛', '牙痛', '痛经'], USER_TYPE: ['成人', '儿童'] },
  感冒止咳: { INDICATION: ['感冒', '咳嗽'], USER_TYPE: ['成人', '儿童'] },
  营养补充: { USER_TYPE: ['孕妇', '儿童', '中老年人'] },
}

/** One product is offered by everybody, and 25 have it. */
const everywhere = 'p1001'

/** By the place of the company. */
const unpriced = 12

/** Each company has a lot of its own; some goods keep for two years, others for three. */
function lotAt({ productId }: Product, orgId: string): Offer['lot'] {
  // Made 10 to 699 days ago: for company 1001, 37037 % 690 is 467, which gives 477 days. Even the
  // shorter life of 730 days thus outlasts the oldest lot.
  const made = midnight(10 + Number(orgId) * 37 % 690)
  return { batch: `${dateText(made).slice(2).replaceAll('-', '')}1`, expires: made + (2 + Number(productId.slice(1)) % 2) * 365 * DAY }
}

/**
 * Price and stock grow with the place: place 3 asks 1.03 times the cost and has 120, place 27 has
 * 1080.
 */
const offersEverywhere = (product: Product): Offer[] => zoneCompanies.map(({ orgId }, place) => ({
  orgId,
  price: place === unpriced ? 0 : Math.round(product.cost * (1.02 + place / 300)),
  stock: place > 2 && place < 28 ? place * 40 : 0,
  lot: lotAt(product, orgId),
}))

/**
 * Up to twelve companies, possibly none. Prices lie 1 to 15 percent above cost, and a product
 * without a price of its own gets none here either.
 */
const offersOf = (random: Random, product: Product): Offer[] =>
  random.some(zoneCompanies, random.between(0, 12)).map(({ orgId }) => ({
    orgId,
    price: product.price && random.chance(0.92) ? Math.round(product.cost * (1.01 + random.next() * 0.14)) : 0,
    stock: random.chance(0.8) ? random.between(1, 60) * 20 : 0,
    lot: lotAt(product, orgId),
  }))

starts(zoneGoods, ({ goods }) => {
  const random = new Random(51)
  // Places count existing products only, as the filter comes first.
  return new Map([...goods.values()].filter(product => product.isExist).map((product, place) => [product.productId, {
    offers: product.productId === everywhere ? offersEverywhere(product) : offersOf(random, product),
    isTop: place % 8 === 0,
    hasPolicy: place % 7 === 0,
    isJicai: place % 5 === 0,
    offeredSince: midnight(random.between(1, 400)),
    labels: labels[product.category] ?? {},
  }]))
})
