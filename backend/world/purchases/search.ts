/*
 * Selects purchases by search conditions and works out figures about them. The callers pass in
 * `own`, the purchases to look through, so what somebody may see has to be settled before. The
 * search and the counts by status both go through `isIn`, which keeps a count equal to the length
 * of the list found with that status alone. The blocks of figures don't look at the status; they
 * compare what was asked for with what has become orders.
 */
import type {
  PurchaseCondition,
  PurchaseCountBlocks,
  PurchaseCounts,
  PurchaseCountVo,
} from '../../../src/records/purchases/purchase-search.ts'
import type { World } from '../world.ts'
import type { Purchase } from './purchases.ts'
import { overallStatus } from '../customers/licences.ts'
import { within } from '../time.ts'
import { exceptionsOf } from './exceptions.ts'
import { holderOf } from './lock.ts'
import { amountOf, isOpen, isWaiting, statusOf } from './purchases.ts'
import { sources } from './sources.ts'

/**
 * An empty wish fits as soon as one text is defined, but fails when all are undefined. That is why
 * a missing salesman needs the separate `!salesmanName` test below.
 */
const holds = (texts: (string | undefined)[], wanted = '') => texts.some(text => text?.toLowerCase().includes(wanted.trim().toLowerCase()))

/** Where an order is found: waiting ones also when somebody handles them or something went wrong. */
function isIn(purchase: Purchase, wanted: PurchaseCondition['orderStatus']): boolean {
  if (!wanted) return true
  if (wanted === 'EDITING') return holderOf(purchase) !== undefined
  if (wanted === 'EXCEPTION') return exceptionsOf(purchase).length > 0
  // Broader than `statusOf`: with one line ordered and one open the status is PART_SUCCESS, yet
  // the purchase is still found under WAIT_APPROVE.
  return wanted === 'WAIT_APPROVE' ? isWaiting(purchase) : statusOf(purchase) === wanted
}

/** The orders that fit, the newest first. */
export function findPurchases(world: World, own: Purchase[], condition: PurchaseCondition): Purchase[] {
  const {
    startTime,
    endTime,
    buyersNm,
    externalSystemNo,
    purchaseOrderNum,
    appProductNm,
    salesmanName,
    manufacturer,
    orderStatus,
    isLicenseNormal,
  } = condition
  const isThen = within(startTime, endTime)
  return own.filter((purchase) => {
    const customer = world.customers.get(purchase.buyersId)!
    const salesman = world.salesmen.find(salesman => salesman.salesmanId === purchase.salesmanId)
    // A line without a known product is searched by the goods as the customer described them, with
    // no product code to match.
    const goods = purchase.lines.map(line => world.goods.get(line.productId ?? '') ?? { ...line.asked!, productCode: '' })
    return isThen(purchase.created)
      && isIn(purchase, orderStatus)
      && holds([customer.buyersNm, customer.buyersNo], buyersNm)
      && (!externalSystemNo || sources[purchase.source].externalSystemNo === externalSystemNo)
      && holds([purchase.number, purchase.externalNumber], purchaseOrderNum)
      && (!appProductNm || goods.some(entry => holds([entry.drugNm, entry.productCode], appProductNm)))
      && (!salesmanName || holds([salesman?.salesmanName], salesmanName))
      && (!manufacturer || goods.some(entry => entry.manufacturer === manufacturer))
      && (!isLicenseNormal || (isLicenseNormal === 'Y') === (!purchase.unknownCustomer && overallStatus(customer.licences) === 'NORMAL'))
  }).sort((one, other) => other.created - one.created)
}

/**
 * The counts overlap and must not be added up: a waiting purchase that somebody holds counts under
 * WAIT_APPROVE and under EDITING. The amount covers open lines alone and is turned from fen into
 * yuan, 12345 becoming 123.45.
 */
export function purchaseCounts(own: Purchase[]): PurchaseCounts {
  const count = (status: PurchaseCondition['orderStatus']) => own.filter(purchase => isIn(purchase, status)).length
  return {
    WAIT_APPROVE: count('WAIT_APPROVE'),
    EDITING: count('EDITING'),
    EXCEPTION: count('EXCEPTION'),
    SUBMIT_SUCCESS: count('SUBMIT_SUCCESS'),
    CANCEL: count('CANCEL'),
    WAIT_APPROVE_AMOUNT: amountOf(own.flatMap(purchase => purchase.lines.filter(isOpen))) / 100,
  }
}

function figures(own: Purchase[]): PurchaseCountVo {
  // One entry for each ordered line, so an order with three lines appears three times until
  // `kinds` reduces it to one.
  const ordered = own.flatMap(({ buyersId, lines }) =>
    lines.flatMap(line => line.ordered ? [{ buyersId, productId: line.productId, orderId: line.ordered.orderId }] : []))
  const kinds = <Entry>(entries: Entry[], of: (entry: Entry) => string | undefined) => new Set(entries.map(of)).size
  return {
    purchaseOrderNum: own.length,
    purchaseBuyersNum: kinds(own, purchase => purchase.buyersId),
    purchaseProductNum: kinds(own.flatMap(purchase => purchase.lines), line => line.productId ?? line.externalCode),
    commitOrderNum: kinds(ordered, entry => entry.orderId),
    orderBuyersNum: kinds(ordered, entry => entry.buyersId),
    orderProductNum: kinds(ordered, entry => entry.productId),
  }
}

/**
 * Numbers of purchases add up to the total, but those of customers and products need not: a
 * customer who uses both ways counts once in each block and once in the total.
 */
export const countBlocks = (own: Purchase[]): PurchaseCountBlocks => ({
  totalCountVo: figures(own),
  lhtPcCountVo: figures(own.filter(purchase => purchase.source === 'SYSTEM')),
  externalCountVo: figures(own.filter(purchase => purchase.source !== 'SYSTEM')),
})
