/*
 * Holds the state of three searchable lists for one period: orders, goods and customers. Each list
 * builds its question from its own refs, and the name of the shown list decides which one a search
 * or a refresh concerns. Changing that name reloads the list that comes into view. The orders also
 * have counts by state, loaded beside them with the same filter.
 */
import type { OrderTab } from '@/components/orders/order-states'
import type { TodayCondition, TodayOrderState, TodayOrderStateNumber } from '@/records/sales/today-data'
import { computed, reactive, ref, watch } from 'vue'
import { todayCustomerDetails, todayOrderDetails, todayOrderDetailsStateNumber, todayProductDetails } from '@/api/sales/today-data'
import { usePagedList } from '@/core/lists/paged-list'
import { retryWith, useRecord } from '@/core/lists/record'

export type ListName = 'order' | 'goods' | 'customer'

export const listNames: { name: ListName, title: string, placeholder: string }[] = [
  { name: 'order', title: '销售订单', placeholder: '请输入订单编码搜索' },
  { name: 'goods', title: '销售品种', placeholder: '请输入商品名称/编码搜索' },
  { name: 'customer', title: '采购客户', placeholder: '请输入客户名称/编号搜索' },
]

export const orderStates: OrderTab<TodayOrderState | ''>[] = [
  { name: '全部', state: '' },
  { name: '未开票', state: 'WAIT_DISTRIBUTION' },
  { name: '部分开票', state: 'PART_DISTRIBUTION' },
  { name: '全部开票', state: 'FINISH_DISTRIBUTION' },
  { name: '待收货', state: 'SEND' },
]

/**
 * Maps each state to the field of its count. As a full Record it fails to compile when a state is
 * added without a field.
 */
const countFields: Record<TodayOrderState, keyof TodayOrderStateNumber> = {
  WAIT_DISTRIBUTION: 'waitDistributionNum',
  PART_DISTRIBUTION: 'partDistributionNum',
  FINISH_DISTRIBUTION: 'finishDistributionNum',
  SEND: 'senNum',
}

/** What orders are looked for; `buyersIds` holds the one customer whose figures were tapped. */
export type OrderFilter =
  & Pick<TodayCondition, 'buyersIds'>
  & Required<Pick<TodayCondition, 'orderNum' | 'customerKeyword' | 'productKeyword'>>

export const noFilter = (): OrderFilter => ({ orderNum: '', customerKeyword: '', productKeyword: '', buyersIds: undefined })

/** The orders, goods and customers behind the figures of a period. Each list keeps its own search while another is shown. */
export function useTodayLists(dayType: TodayCondition['dayType'], first: { list?: ListName, state?: TodayOrderState | '' }) {
  const shown = ref(first.list || 'order')
  const state = ref<TodayOrderState | ''>(first.state || '')
  const filter = ref(noFilter())
  const goodsKeyword = ref('')
  const customerKeyword = ref('')

  const orders = usePagedList(todayOrderDetails, () => ({ ...filter.value, orderState: state.value, dayType }))
  // The chosen state is left out of this question, so the numbers on the tabs don't depend on
  // which tab is open.
  const counts = useRecord(todayOrderDetailsStateNumber, () => ({ ...filter.value, dayType }))
  retryWith(orders, counts)
  const goods = usePagedList(todayProductDetails, () => ({ productKeyword: goodsKeyword.value, dayType }))
  const customers = usePagedList(todayCustomerDetails, () => ({ customerKeyword: customerKeyword.value, dayType }))

  // Orders and counts are asked for together, as both depend on the filter and would otherwise
  // disagree.
  const refreshOrders = async () => void await Promise.all([orders.refresh(), counts.refresh()])
  // Picks one function by the shown name and calls only that one; the other two lists stay as they
  // are.
  const refresh = () => ({ order: refreshOrders, goods: goods.refresh, customer: customers.refresh })[shown.value]()
  watch(shown, refresh)

  /** What the shown list is searched for. */
  const searched = computed(() =>
    ({ order: filter.value.orderNum, goods: goodsKeyword.value, customer: customerKeyword.value })[shown.value])

  // Stores the text for the shown list without calling refresh itself. For orders it replaces just
  // the order number, so the other filters, a tapped customer among them, still apply.
  function search(text: string) {
    if (shown.value === 'order')
      filter.value = { ...filter.value, orderNum: text }
    else
      (shown.value === 'goods' ? goodsKeyword : customerKeyword).value = text
  }

  // State and filter are set along with the shown list. Vue runs the watcher after these changes,
  // so a switch from another list loads the orders with the new question.
  function showOrdersOf(customer: { buyersId: string, buyersNm: string }, itsState: TodayOrderState | '') {
    state.value = itsState
    filter.value = { ...filter.value, buyersIds: [customer.buyersId], customerKeyword: customer.buyersNm }
    shown.value = 'order'
  }

  // The tab for all orders has an empty state and therefore no number; the others have none until
  // the counts have come.
  const countOf = ({ state }: OrderTab<TodayOrderState | ''>) => state ? counts.data?.[countFields[state]] : undefined

  return reactive({ shown, state, filter, orders, goods, customers, searched, countOf, refresh, refreshOrders, search, showOrdersOf })
}
