/*
 * Turns a promoter's basket into the records that the app shows. Prices, stock and hindrances are
 * looked up anew through the offer and its product on each call, since a cart line holds little
 * more than ids, a quantity and its selection. cartRecord joins the lines, split by whether they
 * can be bought now, with the addresses and the total.
 */
import type { PromoterCart, PromoterCartCustomer, PromoterCartItem } from '../../../src/records/promoters/promoter-cart.ts'
import type { Customer } from '../customers/customers.ts'
import type { Basket, Cart, Line } from './carts.ts'
import { overallStatus } from '../customers/licences.ts'
import { expiryText, goodsPicture, identityOf, isNearExpiry, isSpecialDrug } from '../goods/goods.ts'
import { sum, yuan } from '../money.ts'
import { buyable, chosen, hindrance, piecesLeft } from './carts.ts'
import { offerOf } from './offers.ts'

/**
 * The offer's product must exist in world.goods. The unit price is the offer's, not the product's
 * own, and invalidMsg stays undefined for a line that can be bought.
 */
export function itemOf(basket: Basket, line: Line): PromoterCartItem {
  const { world } = basket
  const offer = offerOf(world, line.popularizeId)
  const product = world.goods.get(offer.productId)!
  const { drugNm, productNm, productCode, spec, unit, manufacturer } = identityOf(product)
  return {
    itemKey: line.itemKey,
    objId: line.popularizeId,
    selected: line.selected ? 'Y' : 'N',
    picUrl: goodsPicture(product),
    drugNm,
    productNm,
    productCode,
    spec,
    unit,
    manufacturer,
    otcType: product.otcType,
    isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
    isValidity: isNearExpiry(product) ? 'Y' : 'N',
    expDate: expiryText(product),
    originalUnitPrice: yuan(offer.price),
    quantity: line.quantity,
    minBuyMultiple: offer.minBuyMultiple,
    residueQuantity: piecesLeft(world, offer),
    packTotal: product.packTotal,
    invalidMsg: hindrance(basket, offer),
  }
}

/**
 * Lines that are not selected or cannot be bought add nothing. Three pieces at 1250 fen and one at
 * 400 make 4150 fen.
 */
export const amountOf = (basket: Basket) => sum(chosen(basket), line => line.quantity * offerOf(basket.world, line.popularizeId).price)

/**
 * An address chosen for this cart wins, then the default one, then the first. A chosen id that the
 * customer no longer has falls through to the next step; without addresses the result is
 * undefined.
 */
export const addressOf = ({ customer: { addresses }, cart }: Basket) =>
  addresses.find(address => address.buyersReceiverAddrId === cart.buyersReceiverAddrId)
  ?? addresses.find(address => address.isDefault === 'Y')
  ?? addresses[0]

export function cartRecord(basket: Basket): PromoterCart {
  const { customer, cart } = basket
  const valid = buyable(basket)
  // The split below compares line objects by identity, which works because buyable filters the
  // cart's own lines without copying them.
  return {
    buyersNm: customer.buyersNm,
    buyerNo: customer.buyersNo,
    licenseStatus: overallStatus(customer.licences),
    buyersReceiverAddrId: addressOf(basket)?.buyersReceiverAddrId ?? '',
    receiverAddrList: customer.addresses,
    cartItemList: valid.map(line => itemOf(basket, line)),
    invalidCartItemList: cart.lines.filter(line => !valid.includes(line)).map(line => itemOf(basket, line)),
    productTotalAmount: yuan(amountOf(basket)),
  }
}

export const cartCustomer = (
  { buyersId, buyersNo, buyersNm, ettleAccountId, province, city, district, addresses }: Customer,
  { lines }: Cart,
): PromoterCartCustomer => ({
  buyersId,
  buyersNo,
  buyersNm,
  ettleAccountId,
  province,
  city,
  district,
  addr: addresses[0]?.receiverAddr ?? '',
  kindNum: lines.length,
})
