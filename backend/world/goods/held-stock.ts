/*
 * Shows which company owns which purchase batch and in which warehouse it lies. Neither is stored
 * with the batch: placeOf derives both from the batch id and the two tables at the top. heldLots
 * spreads all goods into one row per batch and filters the rows by the query form, and lotRecord
 * then writes a row, with its purchase price only for those who may see it.
 */
import type {
  GoodsOwnerEntry,
  StockManufacturer,
  StockQueryForm,
  StockRecord,
  WarehouseVo,
} from '../../../src/records/goods/stock-query.ts'
import type { World } from '../world.ts'
import type { Batch, Lot, Product } from './goods.ts'
import { yuan } from '../money.ts'
import { organisations } from '../people/organisations.ts'
import { initialOf } from '../pinyin.ts'
import { dateText } from '../time.ts'

/**
 * Positions matter: they give the codes H101 onwards, and index 3 is the company whose stock stays
 * hidden. A name put in earlier shifts both.
 */
const partners = ['安吉云岭医药', '德清仁和堂医药', '桐乡恒康医药', '诸暨济民医药', '永康同泰医药', '龙游百信医药', '东阳惠民医药', '临海海纳医药']

/** The companies whose stock can be looked at: those of the house, and others. One keeps its stock secret. */
export const ownerEntries: GoodsOwnerEntry[] = [
  ...organisations.map(({ orgId, abbreviation, merchantCode }) =>
    ({ dictValue: orgId, dictLabel: abbreviation, dictName: merchantCode, listClass: '集团公司' })),
  ...partners.map((dictLabel, index) => ({
    dictValue: `H${101 + index}`,
    dictLabel,
    dictName: `HZ${101 + index}`,
    listClass: '合作公司',
    isChoose: index === 3 ? 'N' as const : undefined,
  })),
].map(owner => ({ ...owner, dictType: 'GOODS_OWNER_CODE', cssClass: initialOf(owner.dictLabel) }))

/**
 * The fifth warehouse has no code, so choosing warehouses by code leaves its stock out.
 */
export const warehouses: WarehouseVo[] = ['杭州总仓', '宁波分仓', '南昌分仓', '嘉兴冷链仓', '绍兴退货仓', '九江分仓', '上饶分仓']
  .map((warehouseName, index) => ({
    warehouseId: `w${index + 1}`,
    warehouseCode: index === 4 ? undefined : `${initialOf(warehouseName)}${String(index + 1).padStart(2, '0')}`,
    warehouseName,
  }))

interface HeldLot { product: Product, lot: Lot, batch: Batch, owner: GoodsOwnerEntry, warehouse: WarehouseVo }

/** Each purchase batch belongs to one owner and lies in one warehouse, always the same ones. Most are the first company's. */
function placeOf({ batchId }: Batch) {
  // A hash of the id, so the same batch gets the same number each time. For "b1" it runs 7 * 31 +
  // 98 = 315, then 315 * 31 + 49 = 9814, which is below 9973 and stays.
  const number = [...batchId].reduce((sum, sign) => sum * 31 + sign.charCodeAt(0), 7) % 9973
  // Numbers not divisible by 3 go to the first company, the others are spread over all owners.
  // 9814 leaves 1 when divided by 3 and 0 by 7, so "b1" is the first company's and lies in the
  // first warehouse. Changing the length or order of either table moves batches.
  return { owner: ownerEntries[number % 3 ? 0 : number % ownerEntries.length]!, warehouse: warehouses[number % warehouses.length]! }
}

const allHeld = (world: World): HeldLot[] => [...world.goods.values()].flatMap(product =>
  product.lots.flatMap(lot => lot.batches.map(batch => ({ product, lot, batch, ...placeOf(batch) }))))

const includes = (text: string, wanted?: string | null) => !wanted || text.toLowerCase().includes(wanted.trim().toLowerCase())
/**
 * Compares whole codes from a comma-separated list, unlike includes, which finds parts of a text.
 */
const isAmong = (code: string | undefined, codes?: string | null) => !codes || codes.split(',').includes(code ?? '')

export function heldLots(world: World, form: StockQueryForm): HeldLot[] {
  const { startInvalidDate: from, endInvalidDate: until, minUnitPrice, maxUnitPrice } = form
  // The hidden owner is left out whatever the form asks. Expiry dates are compared as texts, with
  // both ends included. Unit prices arrive in yuan and costs are in fen, so "12.5" becomes 1250.
  // Status 2 means controlled, and 0 covers the rest, reserved batches included.
  return allHeld(world).filter(({ product, lot, batch, owner, warehouse }) => owner.isChoose !== 'N'
    && isAmong(owner.dictValue, form.goodsOwnerCode)
    && isAmong(warehouse.warehouseCode, form.warehouseCode)
    && includes(product.drugNm, form.goodsName)
    && includes(product.productCode, form.goodsId)
    && includes(lot.batch, form.lotNo)
    && isAmong(product.manufacturer, form.prodEnterpriseNm)
    && (!from || dateText(lot.expires) >= from) && (!until || dateText(lot.expires) <= until)
    && (!minUnitPrice || batch.cost >= Number(minUnitPrice) * 100) && (!maxUnitPrice || batch.cost <= Number(maxUnitPrice) * 100)
    && (form.isShowStock !== 'Y' || batch.quantity > 0)
    && (!form.goodsStatusId || form.goodsStatusId === (batch.hold === 'CONTROLLED' ? '2' : '0')))
}

/**
 * useAbleStock is the batch's full quantity here, held or not, while the lot records of a product
 * put 0 for a held batch.
 */
export const lotRecord = ({ product, lot, batch, owner, warehouse }: HeldLot, seesPrices: boolean): StockRecord => ({
  goodsOwnerName: owner.dictLabel,
  storageName: warehouse.warehouseName,
  goodsId: product.productCode,
  goodsName: product.drugNm,
  qualityName: batch.hold === 'CONTROLLED' ? '不合格' : '合格',
  specs: product.spec,
  unit: product.unit,
  factoryName: product.manufacturer,
  lotNo: lot.batch,
  invalidDate: dateText(lot.expires),
  useAbleStock: batch.quantity,
  batchPurchasePriceDesc: seesPrices ? `￥${yuan(batch.cost)}` : undefined,
  gwjList: product.listedPrices.map(yuan),
  lastsuDate: dateText(lot.made),
  supplerName: batch.supplier,
  inComeTaxRates: '13%',
})

/**
 * Codes follow the order in which makers first appear among the goods, so they can shift when
 * goods change. The query form's prodEnterpriseNm is matched against the name, not this code.
 */
export const makers = (world: World): StockManufacturer[] =>
  [...new Set([...world.goods.values()].map(product => product.manufacturer))]
    .map((manufacturer, index) => ({ manufacturerCode: `SC${101 + index}`, manufacturer }))
