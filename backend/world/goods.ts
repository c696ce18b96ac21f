/*
 * Defines goods with their lots and purchase batches, and works out what follows from them: stock,
 * prices, permissions and the records shown to salesmen. Stock isn't kept as a total but summed
 * from batches through lots, with expiry tested against the clock at each call. Amounts are
 * counted in fen and turned into yuan when a record is written. The price of a running discount
 * replaces the ordinary one in priceNow, and productVo takes its margin from the result.
 */
import type { BatchInfo, GoodsIdentity, ProductVo, StockVo } from '../../src/records/goods.ts'
import type { Customer } from './customers.ts'
import type { Fen } from './money.ts'
import type { World } from './world.ts'
import { activityTags, discountOf } from './activities.ts'
import { sum, yuan } from './money.ts'
import { lastPrices } from './sales.ts'
import { dateText, DAY } from './time.ts'

/** A purchase batch: what came in one delivery. */
export interface Batch {
  batchId: string
  batchNumber: string
  supplier: string
  purchaser: string
  /**
   * For one piece, in fen.
   */
  cost: Fen
  /**
   * In milliseconds, like the other times here; batchInfo counts the days in stock from it.
   */
  bought: number
  /**
   * Pieces left in this batch. The stock figures here are sums of this field.
   */
  quantity: number
}

/**
 * Goods of one production run, which may have come in several deliveries with their own suppliers
 * and costs.
 */
export interface Lot {
  batch: string
  made: number
  /**
   * From this moment on the lot no longer counts as saleable, though it stays in the total stock.
   */
  expires: number
  batches: Batch[]
}

export interface Goods extends GoodsIdentity {
  dosageForm: string
  otcType: string
  category: string
  approvalNumber: string
  /** 0: not priced yet. */
  price: Fen
  /**
   * Basis of the lowest price and of the margin: a cost of 1000 fen puts the lowest price at 1030.
   */
  cost: Fen
  retailPrice: Fen
  /** Listed prices. */
  listedPrices: Fen[]
  /**
   * The order matters: productVo shows the lot number and expiry of the first one.
   */
  lots: Lot[]
  packTotal: number
  midPackTotal: number
  minOrderQuantity: number
  minBuyMultiple: number
  /**
   * When set, the goods search treats the product as available even with no saleable stock.
   */
  isZeroStock: boolean
  /** On file in the organisations. */
  isExist: boolean
  isOnSale: boolean
  isMedicare: boolean
}

export const lotStock = (lot: Lot) => sum(lot.batches, batch => batch.quantity)

export function stockOf(goods: Goods): StockVo {
  const usable = goods.lots.filter(lot => lot.expires > Date.now())
  // The first figure includes expired lots, the second doesn't: 20 expired pieces and 50 good ones
  // give 70 and 50.
  return { stockQuantity: sum(goods.lots, lotStock), salesStockQuantity: sum(usable, lotStock), storeStockQuantity: 0 }
}

/**
 * Also true for a lot that has already expired.
 */
export const isNearExpiry = (lot: Lot) => lot.expires < Date.now() + 263 * DAY

/** The price that no salesman may go below without a special right. */
export const lowestPrice = (goods: Goods): Fen => Math.round(goods.cost * 1.03)

export const isSpecialDrug = (goods: Goods) => goods.category === '特殊药品'

/**
 * These two are values of a customer's buyerTypeCode, compared as text.
 */
const medicalInstitution = '1'
const wholesaler = '4'

/** Controlled drugs go to medical institutions and wholesalers only. */
export const mayBuy = (customer: Customer, goods: Goods) =>
  !isSpecialDrug(goods) || [medicalInstitution, wholesaler].includes(customer.buyerTypeCode)

/** What a piece costs today; a running flash sale lowers the ordinary price. */
export const priceNow = (world: World, goods: Goods): Fen => discountOf(world, goods.productId)?.price ?? goods.price

export const goodsPicture = (goods: Goods) => `/pictures/goods/${goods.productId}.png`

/** The part that the records of lists, carts and orders share. */
export const identityOf = ({ productId, skuId, productCode, drugNm, productNm, spec, unit, manufacturer }: Goods): GoodsIdentity =>
  ({ productId, skuId, productCode, drugNm, productNm, spec, unit, manufacturer })

/** A goods as the organisation's salesmen see it, with the figures of the customer they serve. */
export function productVo(world: World, goods: Goods, customer?: Customer): ProductVo {
  const { productId, dosageForm, otcType, approvalNumber, packTotal, midPackTotal, minOrderQuantity, minBuyMultiple } = goods
  const stockVo = stockOf(goods)
  // Undefined for goods without lots; the lot number is then missing, the expiry date empty and
  // the warning colour off.
  const next = goods.lots[0]
  const tags = activityTags(world, productId)
  const price = priceNow(world, goods)
  // Looked up just when a customer is given; otherwise both last prices stay undefined.
  const last = customer && lastPrices(world, customer.buyersId, productId)
  // While the price is 0, its text is empty and the margin is left out, which avoids dividing by
  // 0. The bounds come from the ordinary price, so a flash sale doesn't move them: 1000 fen give
  // 950 and 1050. Without a customer the goods count as permitted.
  return {
    ...identityOf(goods),
    dosageForm,
    otcType,
    approvalNumber,
    packTotal,
    midPackTotal,
    minOrderQuantity,
    minBuyMultiple,
    picUrl: goodsPicture(goods),
    batch: next?.batch,
    price: price / 100,
    priceStr: price ? `¥${yuan(price)}` : '',
    // Cards strike it through beside the price, so it is told only when it differs.
    salePrice: price < goods.price ? yuan(goods.price) : '',
    retailPrice: yuan(goods.retailPrice),
    minPrice: goods.price ? yuan(Math.round(goods.price * 0.95)) : '',
    maxPrice: goods.price ? yuan(Math.round(goods.price * 1.05)) : '',
    minRate: price ? (price - goods.cost) / price : undefined,
    examPrice: yuan(lowestPrice(goods)),
    lastSalePrice: last?.inApp === undefined ? undefined : yuan(last.inApp),
    erpLastPriceList: last?.offline.map(yuan),
    gwjList: goods.listedPrices.map(yuan),
    stockQuantity: stockVo.stockQuantity,
    stockVo,
    isZeroStock: goods.isZeroStock ? 'Y' : 'N',
    isConcludingSpecialDrugs: isSpecialDrug(goods) ? 'Y' : 'N',
    isSpecial: 'N',
    isDevice: goods.category === '医疗器械' ? 'Y' : 'N',
    isValidity: 'N',
    expDate: next ? dateText(next.expires) : '',
    isSkuInfoRed: next && isNearExpiry(next) ? 'Y' : 'N',
    isPermission: !customer || mayBuy(customer, goods) ? 'Y' : 'N',
    isExist: goods.isExist ? 'Y' : 'N',
    isLhtOnSale: goods.isOnSale ? 'Y' : 'N',
    isMedicareVariety: goods.isMedicare ? 'Y' : 'N',
    tagList: tags,
    activityTagList: tags,
  }
}

/** A lot with its purchase batches, grouped by supplier. */
export function batchInfo(lot: Lot): BatchInfo {
  // The Set keeps the order in which suppliers first appear among the batches.
  const suppliers = [...new Set(lot.batches.map(batch => batch.supplier))]
  return {
    skuInfo: { batch: lot.batch, prodDate: dateText(lot.made), expDate: dateText(lot.expires), goodsQuantity: lotStock(lot), salesStock: lot.expires > Date.now() ? lotStock(lot) : 0 },
    batchFactoryList: suppliers.map((factoryNm) => {
      const batches = lot.batches.filter(batch => batch.supplier === factoryNm)
      // Each supplier's name was taken from these same batches, so there is at least one to read
      // the purchaser from. He is the purchaser of the first batch and stands for the whole group.
      // Days in stock are rounded down: 36 hours count as 1.
      return {
        factoryNm,
        purchaserName: batches[0]!.purchaser,
        batchNum: sum(batches, batch => batch.quantity),
        batchPriceList: batches.map(({ batchId, batchNumber, bought, quantity, cost }) => ({
          batchId,
          batchNumber,
          stockDays: Math.floor((Date.now() - bought) / DAY),
          salesStock: quantity,
          useAbleStock: quantity,
          batchPurchasePriceDesc: yuan(cost),
          isLackStock: '0',
          controlSales: 'N',
          zxReportLock: '0',
          remark: '',
        })),
      }
    }),
  }
}
