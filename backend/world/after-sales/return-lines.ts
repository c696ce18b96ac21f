/*
 * Builds the row for one order line on one sales document, and keeps the list of employees that
 * such rows refer to. Purchaser, forwarder and recall mark follow from the number in the product's
 * id, so a product gets the same ones each time without their being stored.
 */
import type { OrderReturnTaskDetailVo, ReturnTaskEmployeeVo } from '../../../src/records/after-sales/return-task.ts'
import type { Product } from '../goods/goods.ts'
import type { Order, SalesDocument } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { yuan } from '../money.ts'
import { timeText } from '../time.ts'

/** Purchasers and forwarders who answer for goods. */
export const employees: ReturnTaskEmployeeVo[] = ['卢亦安', '尹乐言', '邵明远', '詹清和', '柯思齐', '许望舒', '程子衿', '祝云舒', '薛若溪', '苏景行', '江南乔', '陆敬之']
  .map((employeeName, index) => ({ purchaserCode: `CG${String(101 + index)}`, employeeName }))

export const isEmployee = (code?: string) => employees.some(employee => employee.purchaserCode === code)

/**
 * Expects one character followed by digits; otherwise the remainders below are NaN and pick no
 * employee.
 */
const numberOf = ({ productId }: Product) => Number(productId.slice(1))

/** Some goods are under recall; others belong to a purchaser who has left. */
const isRecalled = (product: Product) => numberOf(product) % 11 === 5
/**
 * Product number 10 leaves 3 and so has lost its purchaser; number 16 leaves 2 here, but 5 when
 * divided by 11, and is recalled.
 */
const hasLostPurchaser = (product: Product) => numberOf(product) % 7 === 3

/** A line of a sales document, of which so many pieces can or shall go back. */
export function salesLine(
  world: World,
  order: Order,
  place: number,
  { number, time, quantities }: SalesDocument,
  returnNum: number,
): OrderReturnTaskDetailVo {
  const line = order.lines[place]!
  const product = world.goods.get(line.productId)!
  // The substitute's code is not among the employees, so isEmployee fails for it and submitTask
  // holds the line back.
  const purchaser = hasLostPurchaser(product)
    ? { purchaserCode: 'CG099', employeeName: '唐向晚' }
    : employees[numberOf(product) % employees.length]!
  // The shift by 5 keeps the forwarder apart from a regular purchaser: number 8 takes index 8 for
  // the one and 13 % 12 = 1 for the other.
  const forwarder = employees[(numberOf(product) + 5) % employees.length]!
  const { productCode, drugNm, manufacturer, spec, unit } = product
  // findSalesLine splits lno at the hyphen and subtracts 1 from the second part, so both must
  // change together.
  return {
    lno: `${number}-${place + 1}`,
    salesId: number,
    productCode,
    productNm: drugNm,
    manufacturer,
    spec,
    unit,
    batch: line.batch,
    salesTime: timeText(time),
    unitPrice: yuan(line.price),
    num: quantities[place]!,
    returnNum,
    isRecall: isRecalled(product) ? 1 : 0,
    purchaserCode: purchaser.purchaserCode,
    purchaserName: purchaser.employeeName,
    transferGoodCode: forwarder.purchaserCode,
    transferGoodName: forwarder.employeeName,
    wayCode: '1',
    paydaysWay: order.paymentWayCode === 'CREDIT' ? '月结' : '现结',
  }
}
