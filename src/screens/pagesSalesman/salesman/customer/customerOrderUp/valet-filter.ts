import type { GoodsCondition } from '@/records/goods/goods-condition'

/** What the prescription type can be narrowed to; the first takes the choice back. */
export const otcTypes = [
  { value: '', name: '取消选择' },
  { value: 'RX', name: 'RX' },
  { value: 'A_OTC', name: '甲OTC' },
  { value: 'B_OTC', name: '乙OTC' },
  { value: 'OTHER', name: '其他' },
]

export const noFilter: GoodsCondition = {
  orderFiled: '',
  categoryId: '',
  categoryCode: '',
  orgId: '',
  otcType: '',
  isOnSale: 'Y',
  searchFiled: '',
}
