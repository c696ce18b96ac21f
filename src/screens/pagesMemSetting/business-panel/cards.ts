import type { LoadedRecord } from '@/core/lists/record'
import type { CountFigures, OrderTotals } from '@/records/sales/business-panel'
import type { Trend } from '@/records/sales/sales-figures'
import { computed, reactive } from 'vue'
import { useRecord } from '@/core/lists/record'

/** A figure of a card as the server words it, with its change. */
export interface Figure {
  value?: string | number
  unit?: string
  change?: string | number
  changeUnit?: string
  isUp?: Trend
}

/** A figure that may still be coming, or may not have come. */
export type LoadedFigure = Figure & { state: LoadedRecord<object>['state'], retry: () => void }

export type CardKind = 'amount' | 'cash' | 'goods' | 'customer' | 'order'

/** In the order of the page. */
export const cards: { kind: CardKind, title: string, icon: string, caption: string }[] = [
  { kind: 'amount', title: '交易金额', icon: 'gold-coin-o', caption: '销售(元)' },
  { kind: 'cash', title: '现金支付金额', icon: 'balance-o', caption: '现金(元)' },
  { kind: 'goods', title: '销售品规数', icon: 'bag-o', caption: '品规数(个)' },
  { kind: 'customer', title: '下单客户数', icon: 'friends-o', caption: '客户' },
  { kind: 'order', title: '订单数量', icon: 'orders-o', caption: '订单数' },
]

/** The year's customers alone are those of the "年度". */
export const captionOf = (name: string, { kind, caption }: typeof cards[number]) =>
  `${name}${kind === 'customer' && name === '本年' ? '度' : ''}${caption}`

const counted = ({ todayCount, todayCountUnit, countDifference, countDifferenceUnit, isUp }: CountFigures): Figure =>
  ({ value: todayCount, unit: todayCountUnit, change: countDifference, changeUnit: countDifferenceUnit, isUp })

type Ask<Question, Data> = (question: Question) => Promise<{ data: Data }>

/** The figures of all cards for one time frame. They come side by side, and each may fail for itself. */
export function useCards<Question>(
  ask: { totals: Ask<Question, OrderTotals>, goods: Ask<Question, CountFigures>, customers: Ask<Question, CountFigures> },
  question: () => Question,
) {
  const totals = useRecord(ask.totals, question)
  const goods = useRecord(ask.goods, question)
  const customers = useRecord(ask.customers, question)

  const told = <Data>(record: LoadedRecord<Data>, read: (data: NonNullable<Data>) => Figure) =>
    computed((): LoadedFigure => ({ ...record.data && read(record.data), state: record.state, retry: record.refresh }))

  const figures: Record<CardKind, LoadedFigure> = reactive({
    amount: told(totals, data => ({
      value: data.todayOrderAmount,
      unit: data.todayUnit,
      change: data.orderAmountDifference,
      changeUnit: data.amountDifferenceUnit,
      isUp: data.amountIsUp,
    })),
    cash: told(totals, data => ({
      value: data.todayOrderCashAmount,
      unit: data.todayCashUnit,
      change: data.orderCashAmountDifference,
      changeUnit: data.amountCashDifferenceUnit,
      isUp: data.cashAmountIsUp,
    })),
    goods: told(goods, counted),
    customer: told(customers, counted),
    order: told(totals, data => ({
      value: data.todayOrderCount,
      unit: data.todayCountUnit,
      change: data.orderCountDifference,
      changeUnit: data.countDifferenceUnit,
      isUp: data.countIsUp,
    })),
  })
  return { figures, parts: [totals, goods, customers] }
}
