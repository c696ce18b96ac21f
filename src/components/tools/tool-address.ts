import type { PageAddress, WebAddress } from '@/pages'
import type { QueryValues } from '@/platform/pages/address'
import type { SelectCustomer } from '@/records/customers/customer'
import type { ToolEntry } from '@/records/people/tool'
import { pageAddress } from '@/platform/pages/address'

/** What the addresses of some tools depend on. */
export interface ToolSituation {
  customer: Pick<SelectCustomer, 'buyersId' | 'buyersNm'> | null
  /** The team that the user leads. */
  teamId?: string
  teamNm?: string
  orgId: string
  /** The tool is opened from the home. */
  fromHome: boolean
}

/** Tools whose pages report their visits when they are opened with the query `entry` "Y". */
const entryToolKeys = [
  'customer',
  'process',
  'map',
  'coupon',
  'createCustomer',
  'stock',
  'outStock',
  'searchingMedicine',
  'toker',
  'controlSales',
  'salesVolume',
  'teamOrder',
  'allOrder',
  'complain',
  'distributionDoods',
  'varietyInquiry',
  'purchase',
  'salesRanking',
  'activeCenter',
  'flowInquiry',
  'waitPaymentDetails',
]

/** These pages are the app's own, whatever address the server has for them. */
const ownPages: Record<string, PageAddress> = {
  map: '/pagesSalesman/salesman/customer-map/index',
  complain: '/pagesSalesman/complaint/complaint-feedback',
  allOrder: '/pagesOrder/common/order?pageType=ALL',
  OfflineOrders: '/pagesOrder/common/order?pageType=OFFLINE',
}

/** These show what belongs to the served customer. */
export const needsCustomer = ({ value }: Pick<ToolEntry, 'value'>) => ['allOrder', 'OfflineOrders'].includes(value)

/** The page of a tool, or its web address, without what the situation adds. */
export const toolPath = ({ value, path }: Pick<ToolEntry, 'value' | 'path'>) => ownPages[value] ?? path

/** Where a tool leads; nowhere for the team of somebody who leads none. */
export function toolAddress(tool: Pick<ToolEntry, 'value' | 'path'>, situation: ToolSituation): PageAddress | WebAddress | undefined {
  if (tool.value === 'team' && !situation.teamId)
    return undefined
  const path = toolPath(tool)
  // Only the query: the address may be one of the web.
  const query = pageAddress('', queryOf(tool, situation)).slice(2)
  return query ? `${path}${path.includes('?') ? '&' : '?'}${query}` as typeof path : path
}

function queryOf(tool: Pick<ToolEntry, 'value'>, { customer, teamId, teamNm, orgId, fromHome }: ToolSituation): QueryValues {
  if (needsCustomer(tool))
    return {}
  switch (tool.value) {
    case 'team': return { teamId, entry: 'Y', navTitle: teamNm }
    case 'salesRanking': return { orgId, entry: 'Y', page: 'SalesRanking', logTypeName: '销售排行' }
    case 'waitPaymentDetails': return { buyersId: customer?.buyersId, buyersNm: customer?.buyersNm, entry: fromHome ? 'Y' : undefined }
    default: return { entry: entryToolKeys.includes(tool.value) ? 'Y' : undefined }
  }
}
