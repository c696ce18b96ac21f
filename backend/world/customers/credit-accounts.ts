import type { CreditAccountInfo } from '../../../src/records/customers/credit.ts'
import type { Customer } from './customers.ts'
import type { Product } from '../goods/goods.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { creditInfo, owing } from './credit.ts'
import { raisedBy } from './credit-limit.ts'
import { openAmount } from './dues.ts'
import { sum, yuan } from '../money.ts'
import { goodsAmount } from '../orders/orders.ts'

const isDevice = (product?: Product) => product?.category === '医疗器械'

/** A company owes devices on an account of their own, with a fifth of its limit. */
const hasDeviceAccount = ({ buyerTypeCode }: Customer) => ['3', '4'].includes(buyerTypeCode)

/** A customer's credit by account, and which goods of a purchase order fall on each; none before credit is granted. */
export function creditAccounts(world: World, customer: Customer, purchase?: { lines: { productId?: string }[] }): CreditAccountInfo[] {
  if (!customer.credit) return []
  const { creditState, days, oweDays, credit, oweMoney } = creditInfo(world, customer)
  const goods = (purchase?.lines ?? []).flatMap(line => world.goods.get(line.productId ?? '') ?? [])
  const account = (acctypeName: string, credit: string | number, oweMoney: string | number, own: Product[]): CreditAccountInfo =>
    ({ acctypeName, creditState, days, oweDays, credit, oweMoney, productNms: own.map(product => product.drugNm).join('、') })
  if (!hasDeviceAccount(customer)) return [account('资信总账户', credit, oweMoney, goods)]

  const owed = owing(world, customer)
  // What has been paid of an order is shared out among its goods.
  const forDevices: Fen = sum(owed, (order) => {
    const devices = sum(order.lines, line => isDevice(world.goods.get(line.productId)) ? line.price * line.quantity : 0)
    return devices && Math.round(openAmount(order) * devices / goodsAmount(order))
  })
  const deviceLimit = customer.credit / 5
  return [
    account(
      '药品账户',
      yuan(customer.credit - deviceLimit + raisedBy(customer, 'DRUG')),
      yuan(sum(owed, openAmount) - forDevices),
      goods.filter(product => !isDevice(product)),
    ),
    account('器械账户', yuan(deviceLimit + raisedBy(customer, 'DEVICE')), yuan(forDevices), goods.filter(isDevice)),
  ]
}

/** How forms name a customer's accounts; in the order of `creditAccounts`. */
export const accountCodes = (customer: Customer): string[] =>
  !customer.credit ? [] : hasDeviceAccount(customer) ? ['DRUG', 'DEVICE'] : ['ALL']
