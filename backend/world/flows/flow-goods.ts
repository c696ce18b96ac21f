/*
 * Lists the purchase batches of products on file and builds the fields that sales, purchase and
 * stock rows share. Supplier codes are not stored but worked out from the sorted names at the
 * moment of the call, so GY0001 goes to the name that sorts first. Tax is taken off in fen and
 * rounded before it is written out: 1130 becomes 1000.
 */
import type { DataFlowBasicInfo } from '../../../src/records/orders/data-flow.ts'
import type { Batch, Lot, Product } from '../goods/goods.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { yuan } from '../money.ts'
import { dateText } from '../time.ts'

/**
 * Products off file are left out, so a supplier of nothing else gets no code, and the codes behind
 * it move up.
 */
export const allBatches = ({ goods }: World) =>
  [...goods.values()]
    .filter(product => product.isExist)
    .flatMap(product => product.lots.flatMap(lot => lot.batches.map(batch => ({ product, lot, batch }))))

/** Everybody whom goods were bought from, numbered by name. */
export const suppliersOf = (world: World): DataFlowBasicInfo['supplier'][] =>
  [...new Set(allBatches(world).map(({ batch }) => batch.supplier))].sort()
    .map((supplierName, index) => ({ supplierCode: `GY${String(index + 1).padStart(4, '0')}`, supplierName }))

/** What all flows say of goods. */
export const flowGoods = ({ productCode, drugNm, spec, unit, manufacturer, packTotal }: Product, lot?: Lot, batch?: Batch) => ({
  goodsId: productCode,
  goodsName: drugNm,
  model: spec,
  unit,
  lotNo: lot?.batch ?? '',
  factoryName: manufacturer,
  supplierName: batch?.supplier ?? '',
  productDate: lot && dateText(lot.made),
  expireDate: lot && dateText(lot.expires),
  stockName: '杭州一号库',
  packageP: `${packTotal}${unit}/件`,
})

/** An amount without the tax that it contains. */
export const withoutTax = (amount: Fen) => yuan(Math.round(amount / 1.13))
