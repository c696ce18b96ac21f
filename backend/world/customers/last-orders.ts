import type { AreaCount, AreaIds, BuyersLastOrder } from '../../../src/records/people/team-member.ts'
import type { World } from '../world.ts'
import type { Customer } from './customers.ts'
import { counts, ordersBy } from '../orders/orders.ts'
import { dateText, DAY } from '../time.ts'
import { fitsCondition } from './customers.ts'

/** The customers whom one salesman serves himself. */
export const customersServedBy = (world: World, orgId: string, salesmanId: string): Customer[] =>
  [...world.customers.values()]
    .filter(customer => customer.orgId === orgId && fitsCondition(customer, { salesmanId, approveStat: 'APPROVE_SUCCESS' }))

const hour = 3_600_000

/** How long ago it was, and from a month on the day. */
export function lastTimeText(last?: number): string {
  if (!last) return ''
  const past = Date.now() - last
  if (past < hour) return `${Math.max(1, Math.floor(past / 60_000))}分钟`
  if (past < DAY) return `${Math.floor(past / hour)}小时`
  return past < 31 * DAY ? `${Math.floor(past / DAY)}天` : dateText(last)
}

export function lastOrderRecord(world: World, customer: Customer): BuyersLastOrder {
  const { buyersNo, buyersNm, customerTypeName } = customer
  const times = ordersBy(world, customer).filter(counts).map(order => order.created)
  return { buyersNo, buyersNm, customerTypeName, lastTimeDesc: lastTimeText(times.length ? Math.max(...times) : undefined) }
}

/** The region of each level that a customer lies in. Where nobody has entered the district, the city's code stands for it. */
const areasOf = ({ districtCode, province, city, district }: Customer) => [
  { id: `${districtCode.slice(0, 2)}0000`, name: province },
  { id: `${districtCode.slice(0, 4)}00`, name: city },
  { id: districtCode, name: district || '其他' },
]

export const liesIn = (customer: Customer, { provinceId, cityId, districtId }: AreaIds): boolean =>
  [provinceId, cityId, districtId].every((id, level) => !id || areasOf(customer)[level]!.id === id)

const levels = ['province', 'city', 'district'] as const

/** How many customers lie in each region below the chosen ones. */
export function countAreas(customers: Customer[], chosen: AreaIds): AreaCount[] {
  const depth = chosen.cityId ? 2 : chosen.provinceId ? 1 : 0
  const level = levels[depth]!
  const areas = new Map<string, { name: string, number: number }>()
  for (const customer of customers.filter(customer => customer.districtCode && liesIn(customer, chosen))) {
    const { id, name } = areasOf(customer)[depth]!
    areas.set(id, { name, number: (areas.get(id)?.number ?? 0) + 1 })
  }
  return [...areas].map(([id, { name, number }]) => ({ [level]: name, [`${level}Id`]: id, [`${level}Number`]: number }))
}
