/*
 * Gathers what stands against a purchase: debts and exceeded credit through creditTrouble, and
 * licences and business scope through purchaseCheck for each product. checkHandling puts both into
 * one record for the app, and assertMayHandle later reads that record and refuses when one of its
 * two flags is 'Y'. A flag of 'PROMPT' passes there, as it is only meant to be told.
 */
import type { CreditAccountInfo } from '../../../src/records/customers/credit.ts'
import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import type { ProductCheckVo, PurchaseHandleCheckVo } from '../../../src/records/purchases/purchase-handling.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'
import type { PurchaseLine } from './purchases.ts'
import { refuse } from '../../answer.ts'
import { creditAccounts } from '../customers/credit-accounts.ts'
import { creditInfo } from '../customers/credit.ts'
import { isValid } from '../customers/proxies.ts'
import { receivables } from '../customers/receivables.ts'
import { purchaseCheck } from '../goods/purchase-check.ts'

/**
 * Owing exactly the credit is still within the limit.
 */
const isOverLimit = ({ oweMoney, credit }: CreditAccountInfo) => Number(oweMoney) > Number(credit)

/** Whether the customer owes money for longer than was agreed. */
export const isOverdue = (world: World, customer: Customer) =>
  receivables(world, customer, { onlyOverdue: true }).some(record => 'salesId' in record)

/** What is wrong with the customer's credit; old debts stop everything, the rest is only told. */
export function creditTrouble(world: World, customer: Customer): { text: string, isBlocking: boolean } | undefined {
  const { creditState } = creditInfo(world, customer)
  // Only the first trouble found is returned, so the order of these checks matters: a customer
  // with overdue debts and an exceeded limit must get the blocking one. An account that was never
  // opened (未开户) is no trouble.
  if (isOverdue(world, customer)) return { text: '存在超账期欠款', isBlocking: true }
  if (creditState !== '正常' && creditState !== '未开户') return { text: creditState === '查询失败' ? '资信查询失败' : creditState, isBlocking: false }
  return creditAccounts(world, customer).some(isOverLimit) ? { text: '已超出资信额度', isBlocking: false } : undefined
}

const inQuotes = (names: string[]) => [...new Set(names)].join('、')

/** What stands against ordering these lines for a customer, and against who buys for him. */
export function checkHandling(world: World, customer: Customer, lines: PurchaseLine[], proxy?: BuyersProxy): PurchaseHandleCheckVo {
  const trouble = creditTrouble(world, customer)
  // Lines whose product isn't in the ledger drop out here, so they add nothing to the licence and
  // scope checks.
  const goods = lines.flatMap(line => world.goods.get(line.productId ?? '') ?? []).map((product) => {
    const { lackList, expireList, rangeName, msg } = purchaseCheck(product, customer)
    return { product, lackList, expireList, rangeName, others: [...rangeName ? [`超出经营范围【${rangeName}】`] : [], ...msg] }
  })
  // Without a proxy this is 'N', the same as with a valid one.
  const isIdExpire = proxy && !isValid(proxy) ? 'Y' : 'N'
  // An expired proxy is kept out of this, since by itself it only prompts, while any fault of the
  // goods blocks.
  const hasFault = goods.some(({ lackList, expireList, others }) => lackList.length || expireList.length || others.length)
  // Credit trouble belongs to the customer, so its text is put on every product, and then
  // productDetailList holds all of them. Without it, only products with a fault of their own
  // remain, or all if the proxy has expired.
  return {
    creditState: creditInfo(world, customer).creditState,
    creditMustCheck: trouble ? trouble.isBlocking ? 'Y' : 'PROMPT' : 'N',
    creditCheckList: trouble
      ? creditAccounts(world, customer, { lines })
          .filter(account => account.productNms)
          .map(account => ({ ...account, creditState: trouble.text }))
      : [],
    licenseMustCheck: hasFault ? 'Y' : isIdExpire === 'Y' ? 'PROMPT' : 'N',
    licenseLackStr: inQuotes(goods.flatMap(entry => entry.lackList)),
    licenseExpireStr: inQuotes(goods.flatMap(entry => entry.expireList)),
    productScopeStr: inQuotes(goods.flatMap(entry => entry.others)),
    isIdExpire,
    productDetailList: goods.map(({ product, lackList, expireList, others }): ProductCheckVo => ({
      productName: product.drugNm,
      creditMsgList: trouble ? [trouble.text] : [],
      licenseLackList: lackList,
      licenseExpireList: expireList,
      licenseList: [...others, ...isIdExpire === 'Y' ? ['采购委托书已过期'] : []],
    }))
      .filter(({ creditMsgList, licenseLackList, licenseExpireList, licenseList }) =>
        [creditMsgList, licenseLackList, licenseExpireList, licenseList].some(list => list?.length)),
  }
}

/** Ends a submission that a check would have stopped. The app opens a popup for the code "8". */
export function assertMayHandle(check: PurchaseHandleCheckVo) {
  if (check.creditMustCheck === 'Y') refuse('1', '客户存在超账期欠款，暂无法提交订单')
  if (check.licenseMustCheck !== 'Y') return
  // Missing licences come before expired ones, and those before the scope, so a customer with
  // several faults is told of one kind. It relies on refuse not returning; otherwise the second
  // refusal would follow the first.
  if (check.licenseLackStr) refuse('8', `客户缺少${check.licenseLackStr}，暂无法加购`)
  refuse('1', check.licenseExpireStr ? `客户的${check.licenseExpireStr}已过期，暂无法提交订单` : check.productScopeStr ?? '')
}
