import type { PaymentWayCode } from '../../../src/records/orders/order.ts'
import type { PaymentWayVo } from '../../../src/records/cart/settlement.ts'
import type { Customer } from '../customers/customers.ts'

export const paymentWayNames: Record<PaymentWayCode, string> = {
  CASH: '在线支付',
  CORPORATE_PAYMENT: '对公支付',
  PAY_DELIVERY: '货到付款',
  CREDIT: '账期结算',
}

/** What is agreed with single customers in place of the usual ways. */
const agreements: Partial<Record<string, PaymentWayCode[]>> = {
  b1014: [],
  b1015: ['CASH'],
}

/** Special drugs cannot be paid for online. */
export function paymentWays({ buyersId, credit }: Customer, onlySpecialDrugs: boolean): PaymentWayVo[] {
  const codes = agreements[buyersId] ?? ['CASH', 'CORPORATE_PAYMENT', 'PAY_DELIVERY', ...credit ? ['CREDIT' as const] : []]
  return codes
    .filter(code => code !== 'CASH' || !onlySpecialDrugs)
    .map(code => ({ paymentWayId: `w-${code}`, paymentWayCode: code, paymentWayName: paymentWayNames[code] }))
}

const withoutBankCard = ['b1016']

/** Special drugs are paid for from a bank card that the customer has registered. */
export const hasBankCard = ({ buyersId }: Customer) => !withoutBankCard.includes(buyersId)
