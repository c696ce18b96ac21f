/*
 * Checks the order of tools within their groups for two roles, and which tools a role loses.
 */
import type { ToolEntry } from '@/records/people/tool'
import type { RoleIndex } from '@/records/people/user'
import { expect, test } from 'vitest'
import { groupTools } from './tool-groups'

/**
 * The value doubles as the label, and a tool is permitted unless told otherwise.
 */
const tool = (value: string, type: ToolEntry['type'], isPermission: ToolEntry['isPermission'] = 'Y'): ToolEntry =>
  ({ value, type, isPermission, label: value, src: '', path: '/pages/login/login', auth: '' })

const tools = [
  tool('refused', 'ORDER', 'N'),
  tool('OfflineOrders', 'ORDER'),
  tool('allOrder', 'ORDER'),
  tool('refused too', 'ORDER', 'N'),
  tool('flowInquiry', 'MARKETING'),
  tool('coupon', 'MARKETING'),
]

test.each<[string, RoleIndex, string, string]>([
  ['a salesman', 0, 'allOrder OfflineOrders -refused -refused too', 'coupon -flowInquiry'],
  ['a manufacturer\'s salesman', 1, 'allOrder -refused -refused too', 'coupon flowInquiry'],
])('%s finds his tools first', (_, role, order, marketing) => {
  // Writes each group as one string, with a hyphen before a refused tool, so order and permission
  // are compared together.
  const shown = groupTools(tools, role)
    .map(({ data }) => data.map(({ value, isPermission }) => (isPermission === 'N' ? '-' : '') + value).join(' '))
  // All five groups are returned even when empty, hence the blank strings around the order tools.
  expect(shown).toEqual(['', order, '', '', marketing])
})
