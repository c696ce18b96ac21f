/*
 * Writes purchases and their lines in the shape that the app reads. purchaseRecord puts an order's
 * record together from smaller parts, such as its confirmation and the customer's standing, while
 * lineRecords prepares what all lines share and returns a function that writes one line. Statuses,
 * freight and totals are worked out anew on each call and not kept on the purchase. Some answers
 * depend on the clock, so the same purchase can read differently later without having changed.
 */
import type { LicenseStatus } from '../../../src/records/customers/customer.ts'
import type { PurchaseOrderItemVo } from '../../../src/records/purchases/purchase-line.ts'
import type { PurchaseOrderVo, PurchaseStatusCode } from '../../../src/records/purchases/purchase-order.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'
import type { Purchase, PurchaseLine } from './purchases.ts'
import { grouped, yuan } from '../money.ts'
import { creditInfo } from '../customers/credit.ts'
import { overallStatus } from '../customers/licences.ts'
import { goodsPicture, lowestPrice } from '../goods/goods.ts'
import { lastPrices } from '../goods/sales.ts'
import { paymentWayOf } from './submit.ts'
import { timeText, workingDaysAfter, workingDaysSince } from '../time.ts'
import { creditTrouble } from './check.ts'
import { exceptionsOf } from './exceptions.ts'
import { executeStatus, executionOf, freightOf } from './execution.ts'
import { holderOf } from './lock.ts'
import { itemLogs } from './logs.ts'
import { amountOf, isOpen, isWaiting, lineIdOf, purchases, remainingAmount, statusOf } from './purchases.ts'
import { sources } from './sources.ts'

const statusNames: Record<PurchaseStatusCode, string> = {
  WAIT_APPROVE: '待处理',
  PART_SUCCESS: '部分提交',
  SUBMIT_ERROR: '提交失败',
  SUBMIT_SUCCESS: '全部提交',
  CANCEL: '终止',
}

const licenceNames: Record<LicenseStatus, string> = { NORMAL: '资质正常', ADVENT: '资质临期', EXPIRE: '资质过期', LACK: '资质缺失', WAIT_APPROVE: '资质待审核' }

/** Working days in which an order should be handled. */
const workDays = 3

function confirmationOf({ confirmUntil, outcome }: PurchaseLine): Pick<PurchaseOrderItemVo, 'confirmFlag' | 'confirmEndTime'> {
  // No fields at all means that no confirmation was asked for, which orderConfirmation tells apart
  // from a flag of '0'.
  if (!confirmUntil) return {}
  // '1' needs both an undecided line and time left; an outcome or a passed deadline gives '0'.
  return { confirmFlag: !outcome && confirmUntil > Date.now() ? '1' : '0', confirmEndTime: timeText(confirmUntil) }
}

/** An order waits for confirmation as long as one of its lines does. Its time is over when all other lines are settled. */
function orderConfirmation({ lines }: Purchase): Pick<PurchaseOrderVo, 'confirmFlag' | 'confirmEndTime'> {
  const all = lines.map(confirmationOf)
  // The most urgent of the waiting lines speaks for the order. The deadlines are compared as text,
  // which relies on timeText writing times that sort in order.
  const waiting = all
    .filter(({ confirmFlag }) => confirmFlag === '1')
    .sort((one, other) => one.confirmEndTime!.localeCompare(other.confirmEndTime!))[0]
  // With no line waiting, '0' is given only if every line had a deadline, and then the first
  // line's is shown. A single line without one leaves both fields out.
  return waiting ?? (all.every(({ confirmFlag }) => confirmFlag === '0') ? all[0]! : {})
}

/** How the customer's licences and credit stand to the order. */
function standing(world: World, customer: Customer, { unknownCustomer, wasBlocked }: Purchase): Partial<PurchaseOrderVo> {
  const licenseStatus = overallStatus(customer.licences)
  const trouble = creditTrouble(world, customer)
  const areLicencesGood = licenseStatus === 'NORMAL' || licenseStatus === 'ADVENT'
  // An unknown customer's text takes the place of the licence name. The two flags matter only for
  // a purchase that was blocked before, and they differ for trouble that doesn't block: with good
  // licences and an exceeded limit, normalFlag is 'N' but creditNormalFlag is 'Y'.
  return {
    licenseStatus: unknownCustomer ? 'UNKNOWN' : licenseStatus,
    licenseStatusName: unknownCustomer ?? licenceNames[licenseStatus],
    buyersCreditListVo: {
      creditState: trouble ? trouble.text.replace('资信查询失败', '查询失败') : creditInfo(world, customer).creditState.replace(/^正常$/, '资信正常'),
    },
    ...trouble && { creditStr: trouble.text, creditNm: '资信总账户', creditAffectSubmit: trouble.isBlocking ? 'Y' : 'N' },
    normalFlag: wasBlocked && areLicencesGood && !trouble ? 'Y' : 'N',
    creditNormalFlag: wasBlocked && !trouble?.isBlocking ? 'Y' : 'N',
  }
}

export function purchaseRecord(world: World, purchase: Purchase): PurchaseOrderVo {
  const { purchaseOrderId, number, externalNumber, source, created, buyersId, salesmanId, unknownCustomer, lines } = purchase
  const customer = world.customers.get(buyersId)!
  // The customer needs at least one address, whatever the source, though only COLLECTION purchases
  // show it.
  const { province, city, district, receiverAddr } = customer.addresses[0]!
  const orderStatusCode = statusOf(purchase)
  // This purchase isn't left out, so it counts towards the waiting totals while it waits itself.
  const waiting = world.of(purchases).filter(other => other.buyersId === buyersId && isWaiting(other))
  // The latest ending of any line, or undefined if there is none; then cancelName and cancelTime
  // are left out. flatMap makes a new list, so sorting doesn't disturb the lines' own endings.
  const ended = lines.flatMap(line => line.endings).sort((one, other) => other.time - one.time)[0]
  const freight = freightOf(world, purchase)
  // The deadline itself already counts as expired.
  const expires = workingDaysAfter(created, workDays)
  // executeStatus is given only once the status is SUBMIT_SUCCESS. 全部终止 needs every line to be
  // CANCELLED, so a single CLOSED line makes it 部分终止. The total is the remaining amount plus
  // freight: 5000 left and a freight of 800 give 5800 before grouped.
  return {
    ...sources[source],
    ...orderConfirmation(purchase),
    ...standing(world, customer, purchase),
    purchaseOrderId,
    purchaseOrderNum: number,
    externalPurchaseNo: source === 'SYSTEM' || source === 'SHOP' ? undefined : externalNumber,
    orderStatusCode,
    orderStatus: statusNames[orderStatusCode],
    executeStatus: orderStatusCode === 'SUBMIT_SUCCESS' ? executeStatus(world, purchase) : undefined,
    ...ended && { cancelName: lines.every(line => line.outcome === 'CANCELLED') ? '全部终止' : '部分终止', cancelTime: timeText(ended.time) },
    errorStateInfoList: exceptionsOf(purchase),
    isEditing: holderOf(purchase) ? 'Y' : 'N',
    expireDate: timeText(expires),
    isExpire: expires <= Date.now() ? 'Y' : 'N',
    workDays,
    existDays: workingDaysSince(created),
    buyersId,
    buyersNo: unknownCustomer ? '' : customer.buyersNo,
    buyersNm: customer.buyersNm,
    customerTypeName: customer.customerTypeName,
    salesmanId,
    salesmanName: world.salesmen.find(salesman => salesman.salesmanId === salesmanId)?.salesmanName,
    salesmanContactTel: world.accounts.find(account => account.salesmanId === salesmanId)?.mobile,
    creator: customer.userName,
    createTime: timeText(created),
    orderTotalAmount: grouped(remainingAmount(lines) + freight),
    freightAmount: yuan(freight),
    paymentWayCode: paymentWayOf(customer),
    paymentWayId: `w-${paymentWayOf(customer)}`,
    remark: purchase.remark,
    waitTotalNum: waiting.length,
    waitTotalAmount: grouped(amountOf(waiting.flatMap(other => other.lines.filter(isOpen)))),
    ...source === 'COLLECTION' && {
      externalBuyersName: `${customer.buyersNm}（招采）`,
      externalReceiverAddr: `${province}${city}${district}${receiverAddr}`,
    },
    purchaseDate: timeText(created),
  }
}

/**
 * Lines without an outcome aren't covered here; lineRecords gives them WAIT_APPROVE.
 */
const lineStatus = { ORDERED: 'SUBMIT_SUCCESS', CANCELLED: 'CANCEL', CLOSED: 'END' } as const

/** Writes an order's lines with the prices that were agreed with its customer. */
export function lineRecords(world: World, purchase: Purchase): (line: PurchaseLine) => PurchaseOrderItemVo {
  // Looked up once for the purchase, not again for each line.
  const paid = lastPrices(world, purchase.buyersId)
  // Keyed by the line objects themselves, so the returned function must be given lines of this
  // very purchase; a copy would have no place and get a wrong id.
  const places = new Map(purchase.lines.map((line, place) => [line, place]))
  return (line) => {
    const product = world.goods.get(line.productId ?? '')
    // An unmatched line is described by what the customer asked for, so it must have `asked`.
    const { drugNm, spec, unit, manufacturer } = product ?? line.asked!
    const last = paid.get(line.productId ?? '')?.offline[0]
    // Without a product, matchCodeFail tells whether there were candidates to choose from (SYSTEM)
    // or none (NO_MATCH). A line that isn't submitted has no execution, so those fields are
    // missing rather than 0. A last price of 0 is still written, since only undefined is left out.
    // Endings go out as JSON text, or undefined if there are none.
    return {
      ...confirmationOf(line),
      ...executionOf(world, line),
      purchaseOrderDetailId: lineIdOf(purchase, places.get(line)!),
      purchaseOrderId: purchase.purchaseOrderId,
      productId: product?.productId ?? '',
      productCode: product?.productCode ?? '',
      externalProductCode: line.externalCode,
      drugNm,
      productNm: product?.productNm ?? '',
      spec,
      unit,
      manufacturer,
      otcType: product?.otcType ?? '',
      thumbnailUrl: product ? goodsPicture(product) : '',
      projectName: line.project,
      quantity: line.quantity,
      minBuyMultiple: product?.minBuyMultiple,
      originalUnitPrice: grouped(line.price),
      originalTotalPrice: grouped(line.price * line.quantity),
      buyersPrice: product?.price ? yuan(product.price) : undefined,
      examPrice: product && yuan(lowestPrice(product)),
      erpLastPrice: last === undefined ? undefined : yuan(last),
      detailStatus: line.outcome ? lineStatus[line.outcome] : 'WAIT_APPROVE',
      isRead: line.isRead ? 'Y' : 'N',
      remark: line.remark,
      cancelMsg: line.endings.length
        ? JSON.stringify(line.endings.map(({ who, why, time }) => ({ operateUser: who, operateMsg: why, operateDate: timeText(time) })))
        : undefined,
      volumeBasedProcurement: line.isVolumeBased ? 'Y' : 'N',
      isMoreMatchCode: line.candidates.length > 1 ? 'Y' : 'N',
      matchCodeFail: product ? undefined : line.candidates.length ? 'SYSTEM' : 'NO_MATCH',
      detailLogs: itemLogs(world, line),
    }
  }
}
