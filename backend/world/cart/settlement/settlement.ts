/*
 * Builds the settlement of the selected lines from one bill: items, ways to pay, coupons, address,
 * invoice and amounts. Each entry of the bill is turned into a cart item, flattened to what an
 * order would list, and numbered together with the gifts. When the payment way changes, the same
 * result is built again, and the cart's own bill is set against the settlement's to tell whether
 * discounts were lost.
 */
import type { ShoppingCartItem } from '../../../../src/records/cart/cart.ts'
import type { Settlement } from '../../../../src/records/cart/settlement.ts'
import type { Customer } from '../../customers/customers.ts'
import type { Bill } from '../bill/bill.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from '../bill/entries.ts'
import { creditLeft } from '../../customers/credit.ts'
import { invoiceHead } from '../../customers/invoice-heads.ts'
import { yuan } from '../../money.ts'
import { billOf } from '../bill/bill.ts'
import { byPrice } from '../bill/prices.ts'
import { couponRecord, nearCoupons } from '../view/coupon-view.ts'
import { presentItems } from '../view/discount-view.ts'
import { itemOf } from '../view/item-view.ts'
import { isSpecial } from './split.ts'
import { availableStock } from '../../goods/stock.ts'
import { chosenWay, freightOf, openWays, settlementBill } from './terms.ts'
import { amountsOf } from '../view/view.ts'

/** The address in force: the one that was chosen, or the customer's usual one. */
export const addressOf = ({ addresses }: Customer, { cart }: Pick<Basket, 'cart'>) =>
  addresses.find(address => address.buyersReceiverAddrId === cart.buyersReceiverAddrId)
  ?? addresses.find(address => address.isDefault === 'Y')
  ?? addresses[0]

/** What his invoices say. */
function invoiceOf(customer: Customer) {
  // Three fields are renamed and the rest pass through under their own names. Whatever isn't
  // COMMERCIAL_INVOICE is labelled as a special VAT invoice.
  const { invoiceType, rise, tfn, ...rest } = invoiceHead(customer)
  return { invoiceTypeNm: invoiceType === 'COMMERCIAL_INVOICE' ? '普通发票' : '增值税专用发票', invoiceTitle: rise, invoiceTfn: tfn, ...rest }
}

/** Only set meals keep their goods together; pieces that cost more than others of their line stand for themselves. */
function flat(item: ShoppingCartItem, { line, parts: [goods] }: Entry): ShoppingCartItem[] {
  // The details are split off so that the pieces made below don't carry them along; they follow as
  // items of their own.
  const { itemDetailList = [], ...alone } = item
  if (line.type === 'GOODS') {
    // With 20 pieces left at 8.00, a line of 25 becomes two items, 20 at 8.00 and 5 at 10.00. Each
    // takes the key of its price group, by which orderLines later finds the remark for it.
    const pieces = byPrice(goods!).map(({ key, pieces, price }) =>
      ({ ...alone, itemKey: key, quantity: pieces, originalUnitPrice: yuan(price.unit), originalTotalPrice: yuan(price.total) }))
    return [...pieces, ...itemDetailList]
  }
  // Redeemed goods get the line's key and their own joined by a bar, the form in which orderLines
  // looks for their remarks.
  return item.shoppingCartItemType === 'ADDITIONAL'
    ? itemDetailList.map(part => ({ ...part, itemKey: `${item.itemKey}|${part.itemKey}` }))
    : [item]
}

/**
 * Counts from 0, and starts again at 0 within the details of each item. An item without details
 * stays without them.
 */
const numbered = (items: ShoppingCartItem[]): ShoppingCartItem[] =>
  items.map((item, sort) => ({ ...item, sort, itemDetailList: item.itemDetailList && numbered(item.itemDetailList) }))

/**
 * One short part is enough, so a set meal is short as soon as one of its goods is. Wanting exactly
 * what is in stock is not short.
 */
const isShort = ({ nets }: Bill) =>
  [...nets.keys()].some(({ parts }) => parts.some(({ product, lot, pieces }) => pieces > availableStock(product, lot)))

/** What the selected lines come to with all that was chosen for the order. */
export function settlementOf(basket: Basket): Settlement {
  const { world, customer } = basket
  const bill = settlementBill(basket)
  const entries = [...bill.nets.keys()]
  const near = nearCoupons(basket, bill)
  // There may be no way to pay and no address; both then give empty texts here, and it is submit
  // that refuses.
  const way = chosenWay(basket)
  const address = addressOf(customer, basket)
  // Kept apart because payable doesn't include it: 500.00 for the goods and 12.00 for transport
  // make a total of 512.00.
  const freight = freightOf(bill)
  // Goods coupons that would take nothing off are left out of the list, while platform coupons are
  // listed whatever their value.
  return {
    itemList: numbered([...entries.flatMap(entry => flat(itemOf(bill, near, entry), entry)), ...presentItems(basket, bill)]),
    paymentWayList: openWays(basket),
    paymentWayCode: way?.paymentWayCode ?? '',
    paymentWayName: way?.paymentWayName ?? '',
    availableCredit: yuan(creditLeft(world, customer)),
    couponList: bill.goodsCoupon.offers.filter(offer => offer.value).map(couponRecord),
    receiveRecordId: bill.goodsCoupon.applied?.held.receiveRecordId ?? '',
    exchangeCouponList: bill.platformCoupon.offers.map(couponRecord),
    exchangeReceiveRecordId: bill.platformCoupon.applied?.held.receiveRecordId ?? '',
    calcFreightResult: bill.freight,
    buyersReceiverAddrId: address?.buyersReceiverAddrId ?? '',
    receiverName: address?.receiverName ?? '',
    receiverMobile: address?.receiverMobile ?? '',
    province: address?.province ?? '',
    city: address?.city ?? '',
    district: address?.district ?? '',
    receiverAddr: address?.receiverAddr ?? '',
    receiverAddrList: customer.addresses,
    originalTotalPrice: yuan(bill.payable + freight),
    productTotalAmount: yuan(bill.goods),
    freightAmount: yuan(freight),
    ...amountsOf(bill),
    ...invoiceOf(customer),
    isOfflineProduct: entries.some(isSpecial) ? 'Y' : 'N',
  }
}

/** The same after the payment way was changed, with what that brings about. */
export function settlementAfterWay(basket: Basket): Settlement {
  // This bill heeds the payment way, the cart's own doesn't. Ten pieces on sale at 8.00 instead of
  // 10.00 come to 80.00 in the cart but 100.00 when paid on delivery, so isNoDiscount becomes Y.
  const bill = settlementBill(basket)
  return {
    ...settlementOf(basket),
    isNoDiscount: billOf(basket).payable < bill.payable ? 'Y' : 'N',
    isOutOfStock: isShort(bill) ? 'Y' : 'N',
  }
}
