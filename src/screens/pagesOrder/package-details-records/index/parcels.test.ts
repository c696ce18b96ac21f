/*
 * Checks how the newest step is picked from several waybills. Only the first step of each waybill
 * competes, so the cases list a waybill's steps newest first; an empty waybill takes no part.
 */
import { expect, test } from 'vitest'
import { newestStep } from './parcels'

const way = (...steps: [time: string, remark: string][]) =>
  ({ result: steps.map(([updateTime, remark]) => ({ updateTime, remark, logisticsStat: '' })) })

test.each([
  ['a waybill without steps is passed over', [way(), way(['2024-05-06 09:00:00', '派送中'], ['2024-05-05 09:00:00', '已揽收'])], '派送中'],
  ['the latest of several wins', [way(['2024-05-06 09:00:00', '甲']), way(['2024-05-06 10:00:00', '乙'])], '乙'],
  ['of equal times the first', [way(['2024-05-06 09:00:00', '甲']), way(['2024-05-06 09:00:00', '乙'])], '甲'],
  ['nothing is known', [way(), way()], undefined],
])('%s', (_, waybills, remark) => {
  expect(newestStep(waybills)?.remark).toBe(remark)
})
