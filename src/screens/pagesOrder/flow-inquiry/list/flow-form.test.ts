/*
 * Checks which message faultOf gives for missing or half-entered date ranges, with an empty string
 * meaning that the server can be asked.
 */
import type { FlowDays } from '@/records/orders/data-flow'
import { expect, test } from 'vitest'
import { faultOf, flowTabs } from './flow-form'

/**
 * Taken by position, so this relies on the order of flowTabs; the cast spares the undefined
 * checks.
 */
const [sale, buy, stock] = flowTabs as [typeof flowTabs[0], typeof flowTabs[0], typeof flowTabs[0]]

test.each<[typeof sale, FlowDays, string]>([
  [sale, { kpStartTime: '', kpEndDate: null }, '请选择出库日期或者开票日期'],
  [buy, {}, '请选择入库日期或者业务日期'],
  [stock, {}, ''],
  [sale, { ckStartTime: '2026-03-01', ckEndDate: '2026-03-01' }, ''],
  [sale, { ckStartTime: '2026-03-01', kpStartTime: '2026-03-01', kpEndDate: '2026-03-02' }, '请输入结束日期'],
  [buy, { ywEndDate: '2026-03-01' }, '请输入开始日期'],
  [sale, { ckEndDate: '2026-03-01', kpStartTime: '2026-03-01' }, '请输入结束日期'],
])('%o with %o: %s', (tab, days, fault) => {
  expect(faultOf(tab, { days })).toBe(fault)
})
