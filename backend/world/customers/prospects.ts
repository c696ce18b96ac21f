/*
 * Keeps the shops that salesmen called on and shows them as talk records. Whether a shop has
 * opened an account or ordered is worked out at each reading from the linked customer.
 */
import type { TalkRecordVo } from '../../../src/records/customers/prospect.ts'
import type { World } from '../world.ts'
import { counts, ordersBy } from '../orders/orders.ts'
import { subject } from '../subject.ts'
import { timeText } from '../time.ts'

/** A shop that a salesman has called on. */
export interface Prospect {
  orgId: string
  salesmanId: string
  created: number
  /**
   * Leaves out the three fields that prospectRecord derives.
   */
  shop: Omit<TalkRecordVo, 'createTime' | 'ordered' | 'filing'>
  /** The customer it has become. */
  buyersId?: string
}

/** Newest first. */
export const prospects = subject<Prospect[]>()

export const prospectRecord = (world: World, { shop, created, buyersId }: Prospect): TalkRecordVo => ({
  ...shop,
  createTime: timeText(created),
  filing: world.customers.get(buyersId ?? '')?.approveStat === 'APPROVE_SUCCESS' ? 'Y' : 'N',
  ordered: buyersId && ordersBy(world, { buyersId }).some(counts) ? 'Y' : 'N',
})
