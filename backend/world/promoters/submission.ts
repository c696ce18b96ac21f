/*
 * Shows a promoter's selected cart lines as a settlement and turns them into an order. Payment way
 * and address are kept on the cart, where both the settlement and the submission look them up
 * again. Sums are counted in fen and become yuan only in the record that goes out. The submission
 * works out lines, amount and address anew, refuses when they differ from what the request states,
 * and writes to the world and the cart only after that.
 */
import type { PopularizeOrderSaveVo, PromoterSettlement } from '../../../src/records/promoters/promoter-cart.ts'
import type { Order } from '../orders/orders.ts'
import type { Basket } from './carts.ts'
import { refuse } from '../../answer.ts'
import { creditLeft } from '../customers/credit.ts'
import { invoiceHead } from '../customers/invoice-heads.ts'
import { isSpecialDrug, nextLot } from '../goods/goods.ts'
import { fenOf, yuan } from '../money.ts'
import { orderTypes } from '../orders/order-types.ts'
import { counts } from '../orders/orders.ts'
import { paymentWays } from '../orders/payment-ways.ts'
import { placeOrder } from '../orders/place-order.ts'
import { DAY } from '../time.ts'
import { addressOf, amountOf, itemOf } from './cart-view.ts'
import { chosen, objections } from './carts.ts'
import { offerOf, sellOffered } from './offers.ts'

/**
 * Keeps the order of chosen(), so that promoterSettlement can find a line's product by its index.
 * The product of each offer has to exist in the world's goods.
 */
const productsOf = (basket: Basket) =>
  chosen(basket).map(line => basket.world.goods.get(offerOf(basket.world, line.popularizeId).productId)!)

function waysOf(basket: Basket) {
  const products = productsOf(basket)
  // The length is tested because every() is true for an empty list: without it, an empty selection
  // would count as special drugs only. One ordinary product is enough to make this false.
  return paymentWays(basket.customer, products.length > 0 && products.every(isSpecialDrug))
}

/**
 * The stored code is looked up among the ways that are open now, since these depend on the
 * selection. If it is no longer among them the first way is taken, and with no way at all the
 * result is undefined.
 */
function wayOf(basket: Basket) {
  const ways = waysOf(basket)
  return ways.find(way => way.paymentWayCode === basket.cart.paymentWayCode) ?? ways[0]
}

const freight = 1000
/**
 * From this amount on transport is free: goods for 49,999 fen come to 50,999 with freight, goods
 * for 50,000 stay at 50,000.
 */
const freeFrom = 50_000

/** Small orders are charged for their transport. */
const freightOf = (basket: Basket) => amountOf(basket) < freeFrom ? freight : 0

export function promoterSettlement(basket: Basket): PromoterSettlement {
  const { world, customer } = basket
  const { rise, tfn, ...invoice } = invoiceHead(customer)
  const products = productsOf(basket)
  return {
    cartItemList: chosen(basket).map((line, sort) => ({
      ...itemOf(basket, line),
      sort,
      shoppingCartItemType: 'NORMAL',
      isNearEffectivePeriod: (nextLot(products[sort]!)?.expires ?? Infinity) < Date.now() + 365 * DAY ? 'Y' : 'N',
    })),
    paymentWayList: waysOf(basket),
    paymentWayCode: wayOf(basket)?.paymentWayCode ?? '',
    availableCredit: yuan(creditLeft(world, customer)),
    receiverAddrList: customer.addresses,
    buyersReceiverAddrId: addressOf(basket)?.buyersReceiverAddrId ?? '',
    invoice: { ...invoice, invoiceTitle: rise, invoiceTfn: tfn },
    invoiceTitle: rise,
    productTotalAmount: yuan(amountOf(basket)),
    freightAmount: yuan(freightOf(basket)),
    settleAmount: yuan(amountOf(basket) + freightOf(basket)),
  }
}

export function chooseWay(basket: Basket, code?: string) {
  // The refusal comes before the assignment, so an unknown or absent code leaves the earlier
  // choice in the cart.
  basket.cart.paymentWayCode = waysOf(basket).find(way => way.paymentWayCode === code)?.paymentWayCode ?? refuse('1', '该支付方式不可用')
}

export function chooseAddress({ customer, cart }: Basket, id?: string) {
  const address = customer.addresses.find(address => address.buyersReceiverAddrId === id) ?? refuse('1', '收货地址不存在')
  if (address.isCheck !== 'Y') refuse('1', '该地址未审核通过，请选择其他地址')
  cart.buyersReceiverAddrId = address.buyersReceiverAddrId
}

/** Orders what is selected. The same request, sent again because its answer got lost, gives the same order. */
export function submitPromoted(basket: Basket, wish: Partial<PopularizeOrderSaveVo>): Order {
  const { world, salesmanId, customer, cart } = basket
  const request = JSON.stringify(wish)
  const lines = chosen(basket)
  // Ordering takes the lines out of the cart, so a repeated request finds nothing selected and
  // gets the stored order, provided that its text is identical and the order still counts. With
  // lines selected, the request goes on as a new order.
  if (!lines.length && cart.last?.request === request && counts(cart.last.order)) return cart.last.order

  const keys = lines.map(line => line.itemKey)
  const changes = objections(basket, keys)
  const address = addressOf(basket)
  const way = wayOf(basket) ?? refuse('1', '客户无可用支付方式,请联系管理员配置')
  // The keys are compared as one joined text, so their order matters too: "a,b" does not match
  // "b,a". The first objection, if there is one, becomes the message.
  if (!lines.length || changes.length || keys.join() !== wish.itemKeyList?.join()) refuse('1', changes[0] ?? '购物车商品已变化，请返回购物车确认')
  // Goods for 30,000 fen carry 1,000 freight, so the request has to state the equivalent of
  // 31,000. A price or quantity that changed after the settlement was shown is caught here.
  if (fenOf(wish.settleAmount ?? '') !== amountOf(basket) + freightOf(basket)) refuse('1', '订单金额已变化，请返回购物车确认')
  if (address?.isCheck !== 'Y') refuse('1', '该地址未审核通过，请选择其他地址')

  const { receiverName, receiverMobile, province, city, district, receiverAddr } = address
  const order = placeOrder(world, {
    customer,
    salesmanId,
    lines: lines.map(({ itemKey, popularizeId, quantity }) => {
      // Price and fee come from the offer as it stands now; the request contributes only the
      // remark of a line.
      const { productId, price, fee } = offerOf(world, popularizeId)
      const remark = wish.orderProductList?.find(entry => entry.itemKey === itemKey)?.productRemark
      return { productId, quantity, price, promoted: { popularizeId, fee }, remark }
    }),
    paymentWayCode: way.paymentWayCode,
    freight: freightOf(basket),
    receiver: { receiverName, receiverMobile, province, city, district, receiverAddr },
    orderTypeName: orderTypes.find(type => type.orgOrderTypeRelId === wish.orgOrderTypeRelId)?.orderTypeName,
    remark: wish.remark?.slice(0, 200),
  })
  // Runs after placeOrder, so that an order that fails there uses up nothing of the offers.
  for (const { popularizeId, quantity } of lines) sellOffered(world, popularizeId, quantity)
  // Lines are compared by identity, which relies on chosen() handing out the cart's own line
  // objects. What was not selected stays, and the stored request is what a repetition is
  // recognised by.
  Object.assign(cart, { lines: cart.lines.filter(line => !lines.includes(line)), last: { request, order } })
  return order
}
