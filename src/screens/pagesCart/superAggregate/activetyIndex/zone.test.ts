/*
 * Checks how a zone and the user's choice become the condition for a goods search: a coupon's id
 * moves from activityId to couponId, and a zone without a type is asked for as ACTIVE_PAGE.
 */
import { expect, test } from 'vitest'
import { firstSort } from '@/components/goods-search/sorts'
import { conditionOf } from './zone'

const choice = { sort: firstSort, categoryCode: '', searchFiled: '' }

test.each([
  ['an activity', { activityId: 'a1', activityType: 'FIXED' }, { activityId: 'a1', activityType: 'FIXED' }],
  ['a coupon', { activityId: 'c1', activityType: 'COUPON' }, { activityId: '', activityType: 'COUPON', couponId: 'c1' }],
  ['nothing in particular', {}, { activityId: '', activityType: 'ACTIVE_PAGE' }],
])('the zone of %s', (_, zone, asked) => {
  expect(conditionOf(zone, choice)).toEqual({ ...asked, categoryCode: '', searchFiled: '' })
})

test('goods come in one order', () => {
  const byStock = { ...firstSort, usual: 3 }
  expect(conditionOf({}, { ...choice, sort: byStock })).toMatchObject({ stockSort: 'ASC' })
  // The same sort with a column chosen: its order replaces the one by stock instead of joining it.
  const byPrice = conditionOf({}, { ...choice, sort: { ...byStock, by: 'price' } })
  expect(byPrice).toMatchObject({ priceSort: 'DESC' })
  expect(byPrice).not.toHaveProperty('stockSort')
})
