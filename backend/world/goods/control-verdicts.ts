/*
 * Explains to a salesman whether a customer may buy a product, rule by rule. Most verdicts are
 * read from one purchaseCheck; the customer's own obstacle, his credit, the deal's limit, prices
 * and stock are added to them.
 */
import type { ControlSalesDetails } from '../../../src/records/sales/marketing-control.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'
import type { Product } from './goods.ts'
import { creditInfo } from '../customers/credit.ts'
import { obstacle } from '../customers/customers.ts'
import { yuan } from '../money.ts'
import { offeredDeal } from '../promotions/deals.ts'
import { priceNow } from './goods.ts'
import { purchaseCheck } from './purchase-check.ts'
import { lastPrices } from './sales.ts'
import { availableStock } from './stock.ts'

/**
 * The first fault that holds gives the text, so the order of the list is the order of importance:
 * with one licence lacking and another expired, the lack is told.
 */
const verdict = (faults: [isFault: boolean, text: string][]) => faults.find(([isFault]) => isFault)?.[1] ?? '可购买'

/** The same rules that stop a purchase, told one by one. */
export function controlVerdicts(world: World, product: Product, customer: Customer): ControlSalesDetails {
  const check = purchaseCheck(product, customer)
  const isBarred = check.isProductControl === 'N' // there "Y" says that he may have it
  const licences = verdict([
    [check.lackList.length > 0, '资质缺失'],
    [check.expireList.length > 0, '资质过期'],
    [Boolean(check.rangeName), '超出经营范围'],
  ])
  const stands = obstacle(customer)
  // Both a missing amount and 0 give undefined, so no price of zero is shown.
  const price = (fen?: number) => fen ? yuan(fen) : undefined
  const limit = offeredDeal(world, product.productId, customer)?.limit
  // One thing in the way is enough for the purchase status: an obstacle, a message of the check or
  // a licence fault. A limit fills one of two fields, the daily one or the general one, depending
  // on its daily flag.
  return {
    channelStatus: verdict([[check.isNoForbidSales === 'N', '暂停销售'], [check.isCustomerTypeBuy === 'N', '客户类型不可购买']]),
    isProductControl: isBarred ? 'Y' : 'N',
    buyersLicenseStatus: licences,
    byersCreditStatus: customer.isFrozen ? '已冻结' : creditInfo(world, customer).creditState,
    purchaseStatus: stands || check.msg.length || licences !== '可购买' ? '可见不可购买' : '可见可购买',
    regionLimitation: '可购买', // nothing is kept from a region
    buyerPrice: price(lastPrices(world, customer.buyersId).get(product.productId)?.offline[0]),
    appointPrice: price(product.listedPrices[0]),
    groupPrice: price(priceNow(world, product, customer)),
    isLimit: limit ? 'Y' : 'N',
    [limit?.daily ? 'limitQuantityDay' : 'limitQuantity']: limit?.quantity,
    salesStock: availableStock(product),
  }
}
