/*
 * Works out who placed an order: orderedBy decides when it is set, and otherwise the order's
 * salesman does.
 */
import type { OrderUserType } from '../../../src/records/orders/order.ts'
import type { Order } from './orders.ts'
import type { World } from '../world.ts'

export const ordererNames: Record<OrderUserType, string> = {
  MASTER_ACCOUNT: '客户',
  BUYERS: '客户采购员',
  MANUFACTURER_SALESMAN: '厂家业务员',
  SALESMAN: '商家业务员',
  BACK_ACCOUNT: '后台',
}

export const salesmanOf = (world: World, { salesmanId }: Order) => world.salesmen.find(salesman => salesman.salesmanId === salesmanId)

/**
 * A salesman who cannot be found counts as SALESMAN.
 */
export const ordererType = (world: World, order: Order): OrderUserType =>
  order.orderedBy ?? (salesmanOf(world, order)?.memberType === 'MANUFACTURER_SALESMAN' ? 'MANUFACTURER_SALESMAN' : 'SALESMAN')

/** Who placed an order. */
export function ordererOf(world: World, order: Order): { userNm: string, userMobile: string } {
  const customer = world.customers.get(order.buyersId)!
  if (order.orderedBy === 'BACK_ACCOUNT') return { userNm: '客服中心', userMobile: '' }
  // For BUYERS the name comes from the proxy, or from the customer when there is none; the mobile
  // is the customer's either way.
  if (order.orderedBy)
    return {
      userNm: order.orderedBy === 'BUYERS' ? order.proxy?.name ?? customer.userName : customer.userName,
      userMobile: customer.userMobile,
    }
  // The name comes from the salesman, the mobile from the account linked to him; either is empty
  // when not found.
  return {
    userNm: salesmanOf(world, order)?.salesmanName ?? '',
    userMobile: world.accounts.find(account => account.salesmanId === order.salesmanId)?.mobile ?? '',
  }
}
