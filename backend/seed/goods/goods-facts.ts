/*
 * Gives each product the additional facts that its own record lacks, such as insurance number,
 * origin, tax and a rival's price, in a map by `productId`. One random source runs through all
 * goods in their order, and some draws happen only for certain goods. A change to one product's
 * category or type can therefore alter the facts of those after it.
 */
import type { Product } from '../../world/goods/goods.ts'
import type { GoodsFacts } from '../../world/goods/goods-facts.ts'
import { goodsFacts } from '../../world/goods/goods-facts.ts'
import { starts } from '../../world/subject.ts'
import { Random } from '../random.ts'

const origins: Record<string, string> = { 黄芪: '甘肃', 当归: '甘肃岷县', 枸杞子: '宁夏中宁', 金银花: '山东平邑' }

const remarks = ['厂家控价，低于建议零售价销售前请先联系采购部', '本品为拆零包装，不支持整件退货', '夏季冷链配送，下单后次日送达']

/**
 * A rival asks from 94 to just under 109 percent of our price, so 940 to 1,090 for 1,000; for
 * about four goods in ten it is 0.
 */
function factsOf(random: Random, { drugNm, productNm, category, otcType, spec, isMedicare, price }: Product): GoodsFacts {
  const isHerb = category === '中药饮片'
  // Goods without an `otcType` are not drugs, so they skip the draw and never count as basic.
  const isBasic = Boolean(otcType) && random.chance(0.25)
  const tax = random.chance(0.1) ? '' : isHerb ? '9%' : '13%'
  return {
    shown: {
      brandNm: productNm,
      medicareType: isMedicare ? random.pick(['甲', '乙']) : '',
      medicareNum: isMedicare
        ? `X${random.pick(['A', 'B', 'C', 'J', 'N'])}${random.between(10, 99)}ZZ${random.between(100_000, 999_999)}`
        : '',
      basicVariety: isBasic ? '1' : '0',
      basicVarietyName: isBasic ? '国家基药' : '',
      quantityPurchase: otcType === 'RX' && random.chance(0.2) ? '01' : '00',
      zyOrigin: origins[drugNm] ?? '',
      zyGrade: isHerb ? random.pick(['一级', '统货', '选货']) : '',
      zyWeight: isHerb ? spec : '',
      productLableList: random.chance(0.15) ? [{ lableNm: random.pick(['厂家直供', '基层畅销', '季节用药']) }] : [],
    },
    inputTax: tax,
    outputTax: tax,
    remark: random.chance(0.12) ? random.pick(remarks) : '',
    rivalPrice: random.chance(0.6) ? Math.round(price * (0.94 + random.next() * 0.15)) : 0,
  }
}

starts(goodsFacts, ({ goods }) => {
  const random = new Random(31)
  return new Map([...goods.values()].map(entry => [entry.productId, factsOf(random, entry)]))
})
