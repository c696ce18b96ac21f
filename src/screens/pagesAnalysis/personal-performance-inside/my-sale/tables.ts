/*
 * Describes the salesman's two sales tables, by goods and by customer, and the time frames to
 * choose from. Each table joins its title, its request and its columns, so a view can work with
 * either without knowing which one it has.
 */
import type { TableColumn } from '@/components/lists/lht-table'
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import type { MyCustomerSales, MyGoodsSales, TimeFrame } from '@/records/sales/sales-figures'
import { pageMySalesCustomers, pageMySalesGoods } from '@/api/sales/sales-figures'

/**
 * The value is the code for timeFrameCode in the request, the label what the user reads.
 */
export const frames: { value: TimeFrame, label: string }[] = [
  { value: 'TODAY', label: '今日' },
  { value: 'YESTERDAY', label: '昨日' },
  { value: 'MONTH', label: '本月' },
  { value: 'LASTMONTH', label: '上月' },
  { value: 'QUARTER', label: '本季度' },
  { value: 'THISYEAR', label: '本年' },
]

interface SalesTable {
  title: string
  /**
   * Both kinds of rows share this type, so whoever reads a row directly must first tell them
   * apart.
   */
  request: (query: PageQuery<{ timeFrameCode?: TimeFrame }>) => Promise<ResponseBody<PageResult<MyGoodsSales | MyCustomerSales>>>
  columns: TableColumn[]
}

/**
 * The props name fields of the rows that the request returns; the two must be changed together.
 */
export const goodsTable: SalesTable = {
  title: '我的销售品规',
  request: pageMySalesGoods,
  columns: [
    { label: '品种名称', props: 'productNm', width: '150rpx', labelLeft: true },
    { label: '销售数量', props: 'orderNum', labelLeft: true },
    { label: '销售金额(元)', props: 'orderAmount', width: '200rpx', labelLeft: true },
    { label: '销售客户数', props: 'buyersCount', labelLeft: true },
  ],
}

/**
 * The view turned round: a row stands for a customer, and productCount takes the place of
 * buyersCount.
 */
export const customerTable: SalesTable = {
  title: '我的销售客户',
  request: pageMySalesCustomers,
  columns: [
    { label: '客户名称', props: 'buyersNm', width: '200rpx', labelLeft: true },
    { label: '销售金额', props: 'orderAmount', width: '180rpx', labelLeft: true },
    { label: '商品数量', props: 'orderNum', width: '150rpx', labelLeft: true },
    { label: '品种数', props: 'productCount', labelLeft: true },
  ],
}
