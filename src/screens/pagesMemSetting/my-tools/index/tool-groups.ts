import type { ToolEntry, ToolGroup } from '@/records/people/tool'
import type { RoleIndex } from '@/records/people/user'

const groups: [ToolGroup, string][] = [
  ['BUYERS', '客户管理'],
  ['ORDER', '订单销售'],
  ['PRODUCT', '商品库存'],
  ['TEAM', '团队管理'],
  ['MARKETING', '营销工具'],
]

/** All tools by group. Those the user may use come first, the server's last one at the front. */
export function groupTools(tools: ToolEntry[], role: RoleIndex) {
  const isMakers = role === 1
  const offered = tools
    // Offline orders are the wholesaler's, the flow of goods is the manufacturer's.
    .filter(tool => !isMakers || tool.value !== 'OfflineOrders')
    .map(tool => !isMakers && tool.value === 'flowInquiry' ? { ...tool, isPermission: 'N' as const } : tool)
  return groups.map(([key, name]) => {
    const data = offered.filter(tool => tool.type === key)
    const isRefused = ({ isPermission }: ToolEntry) => isPermission === 'N'
    return { key, name, data: [...data.filter(tool => !isRefused(tool)).reverse(), ...data.filter(isRefused)] }
  })
}
