/*
 * Turns the salesman's wish into the record that is sent for an order. checkOf fills the head,
 * remark, lines and account flag; saveOf starts from its result and adds how to submit, so both
 * agree on what they share.
 */
import type { PurchaseOrderSaveVo } from '@/records/purchases/purchase-handling'
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import type { PurchaseOrderDetailVo } from '@/records/purchases/purchase-order'
import type { OrgOrderTypeVo } from '@/records/cart/settlement'
import { headOf } from '@/components/purchase-orders/save-head'

export const deliveryWays = ['物流发货', '上车直送'] as const

/** How the salesman wants lines to be handed on. */
export interface SubmitWish {
  /** "END": closed without being ordered. */
  submitType: 'SUBMIT' | 'END'
  deliveryWay: '' | typeof deliveryWays[number]
  remark: string
}

export const plainWish: SubmitWish = { submitType: 'SUBMIT', deliveryWay: '', remark: '' }

type Lines = PurchaseOrderItemVo[]

/**
 * Empty parts are dropped before joining, so no stray comma appears: "上车直送" with the remark "急"
 * gives "上车直送,急", without a remark just "上车直送".
 */
export const checkOf = (
  detail: PurchaseOrderDetailVo,
  orderItemList: Lines,
  { deliveryWay, remark, creditState }: SubmitWish & { creditState: string },
): PurchaseOrderSaveVo => ({
  ...headOf(detail),
  remark: [deliveryWay, remark].filter(Boolean).join(','),
  orderItemList,
  noAccountSubmit: creditState === '未开户' ? 'Y' : 'N',
})

/**
 * The fields after the spread win over those of the same name from checkOf. Without a type, its
 * name and code are sent as empty text.
 */
export const saveOf = (
  detail: PurchaseOrderDetailVo,
  lines: Lines,
  wish: SubmitWish & { creditState: string, isConfirmed: boolean, type?: OrgOrderTypeVo },
): PurchaseOrderSaveVo => ({
  ...checkOf(detail, lines, wish),
  submitType: wish.submitType,
  isConfirmFlag: wish.isConfirmed ? 'Y' : 'N',
  orderTypeName: wish.type?.orderTypeName ?? '',
  orderTypeCode: wish.type?.orderTypeCode ?? '',
})
