/*
 * Keeps what customers have searched for and completes an entry for display with the customer's
 * name and a readable time.
 */
import type { SearchRegistration } from '../../../src/records/goods/missing-goods.ts'
import type { World } from '../world.ts'
import { subject } from '../subject.ts'
import { timeText } from '../time.ts'

/** What a customer has asked for by himself. */
export interface CustomerSearch extends Omit<SearchRegistration, 'createTime' | 'buyersNm'> {
  buyersId: string
  created: number
}

/** Newest first. */
export const customerSearches = subject<CustomerSearch[]>()

/**
 * Taking buyersId and created out of the rest keeps both from reaching the record.
 */
export const searchRecord = (world: World, { buyersId, created, ...search }: CustomerSearch): SearchRegistration =>
  ({ ...search, buyersNm: world.customers.get(buyersId)!.buyersNm, createTime: timeText(created) })
