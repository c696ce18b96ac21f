/*
 * Turns the server's findings about a customer and a product into table rows. Most rows compare a
 * text with the one good answer, while prices, limits and stock are only shown and never marked
 * bad.
 */
import type { ControlSalesDetails } from '@/records/sales/marketing-control'

export interface Verdict {
  caption: string
  note?: string
  lines: string[]
  /** It stands in the way of a purchase. */
  isBad?: boolean
}

/**
 * Zero counts as nothing here, just like an empty or missing value: all give "-".
 */
const shown = (value?: string | number) => value ? String(value) : '-'

/**
 * Anything but the exact good text is bad, a missing value included: undefined is shown as "-" and
 * marked.
 */
const judged = (caption: string, value: string | undefined, good: string): Verdict =>
  ({ caption, lines: [shown(value)], isBad: value !== good })

const controls: Partial<Record<string, string>> = { N: '可购买', Y: '不可购买' }

function limits({ isLimit, limitQuantity, limitQuantityDay, limitQuantityWeek, limitQuantityMonth }: ControlSalesDetails): string[] {
  // Only "Y" lists the four limits. "N" gives "未限购", and any other value "-", because nothing is
  // known then.
  if (isLimit !== 'Y')
    return [isLimit === 'N' ? '未限购' : '-']
  return [
    `每单限购：${shown(limitQuantity)}`,
    `每天限购：${shown(limitQuantityDay)}`,
    `每周限购：${shown(limitQuantityWeek)}`,
    `每月限购：${shown(limitQuantityMonth)}`,
  ]
}

/** What the server has found out about a customer and a product, as rows of a table. */
export const verdicts = (details: ControlSalesDetails): Verdict[] => [
  judged('控销渠道', details.channelStatus, '可购买'),
  { caption: '商家控销', lines: [shown(controls[details.isProductControl ?? ''])], isBad: details.isProductControl === 'Y' },
  judged('客户资质', details.buyersLicenseStatus, '可购买'),
  judged('客户资信', details.byersCreditStatus, '正常'),
  { ...judged('可购买状态', details.purchaseStatus, '可见可购买'), note: '(客户登录后)' },
  judged('区域限制结果', details.regionLimitation, '可购买'),
  {
    caption: '价格信息',
    lines: [`协议价：${shown(details.buyerPrice)}`, `指定价：${shown(details.appointPrice)}`, `价格组：${shown(details.groupPrice)}`],
  },
  { caption: '限购数量', lines: limits(details) },
  { caption: '可销库存', lines: [shown(details.salesStock)] },
]
