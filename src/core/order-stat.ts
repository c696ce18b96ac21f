/*
 * Builds the table that gives an order state its label, its sentence and its buttons. The
 * salesman's record is complete; the other variants copy from it and replace single entries, so a
 * change there reaches them wherever they do not override it. The exported list is read first by
 * position and then by state code.
 */
import type { ProcessStatCode } from '@/records/orders/order'

const names = ['确认订单', '取消订单', '去支付', '再次购买', '确认收货', '申请退货', '去审核', '售后', '邀客支付'] as const

export type OrderActionName = typeof names[number]
export interface OrderAction { name: OrderActionName }

/**
 * Entries of different variants share these objects, so a change to one would show wherever its
 * name is offered. The cast restores the key names that Object.fromEntries loses.
 */
export const orderActions = Object.fromEntries(names.map(name => [name, { name }])) as Record<OrderActionName, OrderAction>

export interface OrderStatEntry {
  name: string
  desc: string
  /** Buttons, in this order. */
  opt: OrderAction[]
  /** The order detail shows the logistics. */
  logis?: boolean
  /** From the preparation of the delivery on. */
  inv?: boolean
  /** Finished. */
  dck?: boolean
}

/** Orders without a state have the empty code. */
type OrderStats = Record<ProcessStatCode | '', OrderStatEntry>

const actions = (...wanted: OrderActionName[]) => wanted.map(name => orderActions[name])

const salesman: OrderStats = {
  'UNREVIEWED': { name: '待审核', desc: '需队长审核通过后，可提单成功', opt: actions('取消订单', '去审核') },
  'WAIT_APPROVE': { name: '待确认', desc: '等待用户确认订单', opt: actions('取消订单', '确认订单') },
  'WAIT_PAY': { name: '待付款', desc: '等待用户付款', opt: actions('取消订单', '去支付') },
  'WAIT_SEND': { name: '待发货', desc: '商家正在备货，请耐心等待', opt: actions('售后'), inv: true },
  'SENDING': { name: '发货中', desc: '商家正在发货中，请耐心等待', opt: actions('售后'), inv: true, logis: true },
  'SEND': { name: '待收货', desc: '货物已发出，请留意物流信息', opt: actions('售后'), inv: true, logis: true },
  'FINISH': { name: '已完成', desc: '交易已完成，如需继续购买可点击再次购买', opt: [], inv: true, logis: true, dck: true },
  'CANCEL': { name: '已取消', desc: '订单已取消，如需购买可点击再次购买', opt: [] },
  'CLOSED': { name: '已关闭', desc: '订单已关闭', opt: [] },
  '': { name: '无状态', desc: '无状态', opt: [] },
}

/**
 * The spread comes first, so that the entries below it win. These are shallow copies in turn:
 * SENDING loses its button but keeps inv and logis.
 */
const manufacturerSalesman: OrderStats = {
  ...salesman,
  WAIT_PAY: { ...salesman.WAIT_PAY, desc: '请等待用户付款' },
  WAIT_SEND: { ...salesman.WAIT_SEND, desc: '正在备货，请耐心等待' },
  SENDING: { ...salesman.SENDING, desc: '正在发货中，请耐心等待', opt: [] },
  SEND: { ...salesman.SEND, opt: [] },
}

const promoter: OrderStats = {
  ...salesman,
  WAIT_SEND: { ...salesman.WAIT_SEND, desc: '厂家正在备货，请耐心等待', opt: [] },
  SENDING: { ...salesman.SENDING, desc: '厂家正在发货中，请耐心等待', opt: [] },
  SEND: { ...salesman.SEND, opt: [] },
}

/**
 * Only WAIT_PAY is here; another code reads as undefined.
 */
const invitation: Partial<OrderStats> = {
  WAIT_PAY: { ...salesman.WAIT_PAY, opt: actions('取消订单', '邀客支付') },
}

/** How an order is shown in each state: by role index, then for invitations. */
export const $orderStat: readonly Partial<OrderStats>[] = [salesman, manufacturerSalesman, promoter, promoter, invitation]
