import type { ChosenReturn, SaveReturnedOrder } from '@/records/after-sales/member-return'
import { addCalc, worthOf } from '@/core/util/decimal'

/** How many pieces go back, by the line's id. */
export type ReturnQuantities = Record<string, number>

export const chosenLines = ({ orderItemList }: ChosenReturn) => orderItemList.filter(line => line.isAllCheck)

export const returnAmount = (order: ChosenReturn, quantities: ReturnQuantities) =>
  chosenLines(order).map(line => worthOf(line.settlePrice, quantities[line.id])).reduce(addCalc, 0)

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
    totalAmount: Number(worthOf(line.settlePrice, line.quantity)),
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
