/*
 * Fills an invoice head from the customer's record alone; where there is no credit code, the tax
 * number is made from his number.
 */
import type { InvoiceHead } from '../../../src/records/orders/order-detail.ts'
import type { Customer } from './customers.ts'

/** What a customer's invoices say about him. */
export function invoiceHead(
  { creditCode, buyersNm, buyersNo, userMobile, buyerTypeCode, province, city, district, addresses }: Customer,
): InvoiceHead {
  // Only the digits count: KH20007 leaves 20007, which makes the tax number 913301020007MX20007A.
  const number = buyersNo.replace(/\D/g, '')
  return {
    invoiceType: buyerTypeCode === '1' ? 'COMMERCIAL_INVOICE' : 'VAT_INVOICE',
    rise: buyersNm,
    tfn: creditCode || `9133010${number}MX${number}A`,
    unitAddr: `${province}${city}${district}${addresses[0]?.receiverAddr ?? ''}`,
    regTel: userMobile,
    openBank: `江澜银行${city}支行`,
    bankAccount: `62990000${number}${number}1`,
  }
}
