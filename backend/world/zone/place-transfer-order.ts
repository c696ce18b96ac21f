/*
 * Checks a company's wish to buy from another one and records it as a transfer order. `termsOf`
 * settles product, seller and price from stored data, so the request can't set a price itself. The
 * remaining checks cover quantity, attorney and address, and all of them come before the order is
 * added, so a refused wish stores nothing. The code after each `refuse` counts on it not
 * returning.
 */
import type { TransferOrderSaveVo } from '../../../src/records/zone/transfer-order.ts'
import type { Account } from '../people/people.ts'
import type { World } from '../world.ts'
import type { TransferOrder } from './transfer-orders.ts'
import { refuse } from '../../answer.ts'
import { attorneyWith } from './attorneys.ts'
import { orderedByAnswer } from './inquiries.ts'
import { addTransferOrder } from './new-transfer-order.ts'
import { offerOf } from './offers.ts'
import { tradeObstacle } from './trade-files.ts'
import { addressOf } from './zone-users.ts'

interface Purchaser { account: Account, orgId: string }

type Wish = Partial<TransferOrderSaveVo>

/** What is bought, from whom and at which price: the request only names an offer, or an answer to an inquiry. */
function termsOf(world: World, { orgId }: Purchaser, { saveType, skuId = '', replyId = '' }: Wish) {
  const { product, offer } = offerOf(world, skuId) ?? refuse('1', '商品不存在')
  if (offer.orgId === orgId) refuse('1', '不能向本公司采购')
  const obstacle = tradeObstacle(offer.orgId)
  if (obstacle) refuse('1', obstacle)
  // A direct purchase takes the offer's own price; one of zero or none must go through an inquiry
  // first.
  if (saveType !== 'INQUIRY') return { product, offer, price: offer.price || refuse('1', '该商品暂未定价，请先询价') }
  const asked = orderedByAnswer(world, orgId, replyId) ?? refuse('1', '该反馈已不能下单')
  // The answer is found by its id alone, so it must still be matched to the offer, or the price
  // agreed for one product or seller could be used for another.
  if (asked.part.orgId !== offer.orgId || asked.inquiry.productCode !== product.productCode) refuse('1', '该反馈与商品不符')
  return { product, offer, price: asked.answer.price!, part: asked.part }
}

/** A company orders from another one of the group. Missing stock stops nothing. */
export function placeTransferOrder(world: World, purchaser: Purchaser, wish: Wish): TransferOrder {
  const { account, orgId } = purchaser
  const { product, offer, price, part } = termsOf(world, purchaser, wish)
  const { skuId = '', ipNum = '', quantity = '', remark = '', replyId = '' } = wish
  // At most two decimals: "2.50" passes and "1.234" doesn't. "0.00" fits the pattern, so zero is
  // refused separately.
  if (!/^\d+(?:\.\d{1,2})?$/.test(quantity) || !Number(quantity)) refuse('1', '请填写采购数量')
  if (!attorneyWith(ipNum, skuId)) refuse('1', '请选择有效的采购委托书')
  const address = addressOf(world, account, wish.buyersReceiverAddrId)
  if (!address || address.isBarred) return refuse('1', '请选择可用的收货地址')
  const order = addTransferOrder(world, {
    buyerOrgId: orgId,
    sellerOrgId: offer.orgId,
    created: Date.now(),
    submittedBy: { name: account.name, mobile: account.mobile },
    ipNum,
    receiver: { receiverName: address.receiverName, receiverMobile: address.receiverTel, receiverAddr: address.receiverAddr },
    isFromAnswer: Boolean(part),
    remark: remark.slice(0, 100),
    lines: [{ productId: product.productId, quantity: Number(quantity), price }],
  })
  // Needs the new order's id, so it comes last; from here on `mayWithdraw` keeps this answer from
  // being taken back.
  if (part) part.order = { orderId: order.orderId, answerId: replyId }
  return order
}
