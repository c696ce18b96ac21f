import type { WebAddress } from '../../../src/pages.ts'
import type { ToolEntry, ToolGroup, ToolKey, ToolTips } from '../../../src/records/people/tool.ts'
import type { Account } from './people.ts'
import type { World } from '../world.ts'
import { toolTable } from '../../../src/records/people/tool.ts'
import { pageVisits } from './page-visits.ts'
import { subject } from '../subject.ts'
import { DAY } from '../time.ts'

/** A tool that the office has announced. */
export interface ToolNews {
  value: ToolKey
  content: string
  /** Who has been told. */
  toldTo: Set<string>
}

export const toolNews = subject((): ToolNews[] => [])

/** The tools that users chose for their homes, by loginId. */
export const chosenTools = subject(() => new Map<string, ToolKey[]>())

/** Who wants no more proposals for his home. */
export const tiredOfToolTips = subject(() => new Set<string>())

const groups: Record<ToolGroup, ToolKey[]> = {
  BUYERS: ['customer', 'createCustomer', 'map', 'waitPaymentDetails', 'CreditStanding', 'toker', 'complain'],
  ORDER: ['purchase', 'allOrder', 'OfflineOrders', 'process', 'outOfStockOrder', 'returnTask'],
  PRODUCT: ['stock', 'varietyInquiry', 'controlSales', 'distributionDoods', 'varietySubscription', 'outStock', 'searchingMedicine'],
  TEAM: ['team', 'teamOrder', 'salesVolume', 'salesRanking'],
  MARKETING: ['coupon', 'activeCenter', 'flowInquiry'],
}

/** The page code under which the app reports that a tool's page was opened. */
const pageCodes: Partial<Record<ToolKey, string>> = {
  purchase: 'PurchasingPlan',
  stock: 'StockSearch',
  waitPaymentDetails: 'PaymentStatus',
  process: 'CheckOrder',
  createCustomer: 'CreateCustomer',
  map: 'CustomerMap',
  customer: 'CustomerList',
  varietyInquiry: 'VarietyInquiry',
  allOrder: 'AllOrder',
  salesVolume: 'SalesStatistics',
  controlSales: 'MarketingControl',
  team: 'TeamManagement',
  teamOrder: 'TeamOrder',
  outStock: 'DrugRegistration',
  toker: 'TokerRecords',
  coupon: 'CouponLab',
  searchingMedicine: 'DrugSearch',
  complain: 'MessageComplaint',
  distributionDoods: 'DistributionMap',
  activeCenter: 'ActivityCenter',
  salesRanking: 'SalesRanking',
  flowInquiry: 'FlowInquiry',
  outOfStockOrder: 'StockCenter',
  varietySubscription: 'InterestProduct',
  CreditStanding: 'SuperApplication',
  returnTask: 'OrderReturnTask',
}

export const isToolKey = (value: unknown): value is ToolKey => toolTable.some(([key]) => key === value)

/** Who uses the tools, and the address that the server has for him. */
export interface ToolUser { world: World, account: Account, origin: WebAddress }

/** All tools, with what the user may not use marked. */
export function allTools({ world, account, origin }: ToolUser): (ToolEntry & { value: ToolKey })[] {
  const leads = world.teams.some(team => team.leaderId === account.salesmanId)
  return toolTable.map(([value, label, picture, path, auth]) => {
    const type = (Object.keys(groups) as ToolGroup[]).find(group => groups[group].includes(value))
    const mayUse = auth ? account.rights.includes(auth) : leads || type !== 'TEAM'
    return {
      value,
      label,
      src: `/b2b/static/qvtmStatic/images/tools/${picture}`,
      path: path || `${origin}/indicators`,
      auth,
      type,
      isPermission: mayUse ? 'Y' : 'N',
    }
  })
}

/** On a phone; a tablet has more. */
const usualPlaces = 14

/** The tools of the user's home: his own choice first, then others until the places are filled. */
export function homeTools(user: ToolUser, places = usualPlaces): (ToolEntry & { value: ToolKey })[] {
  const tools = allTools(user).filter(tool => tool.isPermission === 'Y')
  const chosen = (user.world.of(chosenTools).get(user.account.loginId) ?? []).flatMap(key => tools.find(tool => tool.value === key) ?? [])
  return [...new Set([...chosen, ...tools])].slice(0, Math.max(places, chosen.length))
}

/** A tool that was opened at least this often in three days belongs on the home. */
const often = 5

/**
 * What the user is told about tools: new ones once, and tools that would suit his home better until he has declined often
 * enough.
 */
export function toolTips(user: ToolUser): ToolTips {
  const { world, account: { loginId } } = user
  const tools = allTools(user).filter(tool => tool.isPermission === 'Y')
  const news = world.of(toolNews).filter(entry => !entry.toldTo.has(loginId))
  const toolNewList = news.flatMap(({ value, content }) => tools.filter(tool => tool.value === value).map(tool => ({ ...tool, content })))
  news.forEach(entry => entry.toldTo.add(loginId))

  const visits = [...world.of(pageVisits).values()].filter(visit => visit.loginId === loginId && visit.opened > Date.now() - 3 * DAY)
  const opened = ({ value }: { value: ToolKey }) => visits.filter(visit => visit.logType === pageCodes[value]).length
  const home = homeTools(user)
  const wanted = tools.filter(tool => !home.some(own => own.value === tool.value)).sort((one, other) => opened(other) - opened(one))[0]
  const rare = [...home].reverse().sort((one, other) => opened(one) - opened(other))[0]
  const better = wanted && rare && opened(wanted) >= often && opened(rare) === 0 && !world.of(tiredOfToolTips).has(loginId)
  return {
    isNewToolTip: toolNewList.length ? 'Y' : 'N',
    toolNewList,
    isToolTip: better ? 'Y' : 'N',
    toolTipList: better ? [{ value: rare.value, isCommonUse: 'Y' }, { value: wanted.value }] : [],
  }
}
