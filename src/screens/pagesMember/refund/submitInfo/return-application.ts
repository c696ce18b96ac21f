import type { ChosenReturn, SaveReturnedOrder } from '@/records/after-sales/member-return'
import { $parseFloat } from '@/core/util/amount'
import { addCalc, rideCalc } from '@/core/util/decimal'

/** How many pieces go back, by the line's id. */
export type ReturnQuantities = Record<string, number>

export const chosenLines = ({ orderItemList }: ChosenReturn) => orderItemList.filter(line => line.isAllCheck)

/** A line without a readable price is worth nothing. */
export const worthOf = (price: string, quantity: number) => rideCalc($parseFloat(price) || 0, quantity)

export const returnAmount = (order: ChosenReturn, quantities: ReturnQuantities) =>
  chosenLines(order).reduce((sum, line) => addCalc(sum, worthOf(line.settlePrice, quantities[line.id] ?? 0)), 0)

/** The lines that go back stand in it twice: with the order, and by themselves with the returned quantity in place of the ordered one. */
export function applicationOf(
  order: ChosenReturn,
  quantities: ReturnQuantities,
  answers: { remark: string, descr?: string, fileIdList: string[] },
): SaveReturnedOrder {
  const items = chosenLines(order).map(line => ({
    ...line,
    refundsnum: quantities[line.id]!,
    unitPrice: line.settlePrice,
    totalAmount: worthOf(line.settlePrice, line.quantity),
    quantity: quantities[line.id]!,
  }))
  return {
    ...order,
    ...answers,
    orderItemList: order.orderItemList.map(line => items.find(({ id }) => id === line.id) ?? line),
    fileIdS: answers.fileIdList.join(','),
    refundTotalAmount: 0,
    returnedOrderAmount: returnAmount(order, quantities),
    returnedPurchaseOrderItemSaveVoList: items,
  }
}
