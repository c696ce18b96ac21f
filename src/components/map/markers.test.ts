/*
 * Checks which customers get a marker and a label on either side of both zoom limits, 13 and 15.6.
 */
import type { DistanceBuyer } from '@/records/customers/customer-map'
import { expect, test } from 'vitest'
import { customerMarkers } from './markers'

const customer = (buyersId: string, buyersNm: string, latitude?: number): DistanceBuyer =>
  ({ buyersId, buyersNm, latitude, longitude: 120.1, customerTypeName: '', ettleAccountId: '' })
/**
 * The third has latitude 0, which counts as no place, so no zoom expects a marker for him.
 */
const customers = [customer('b1', '杭州云渡大药房', 30.2), customer('b2', '松隐药店', 30.3), customer('b3', '无处', 0)]

test.each([
  [12.9, []],
  [13, ['杭州云渡大药...', undefined]],
  [15.5, ['杭州云渡大药...', undefined]],
  [15.6, ['杭州云渡大药...', '松隐药店...']],
])('at zoom %s the labels are %j', (zoom, labels) => {
  // Being chosen, `b1` has his label from zoom 13 on.
  const markers = customerMarkers(customers, { zoom, chosen: 'b1', look: () => ({ picture: '', width: 1, height: 1 }) })
  expect(markers.map(marker => marker.label)).toEqual(labels)
})
