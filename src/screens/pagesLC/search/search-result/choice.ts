import type { FilterValue, InitialGroup } from '@/components/goods-search/quick-filters'
import type { YesNo } from '@/records/app/page'
import type { LcProductCondition } from '@/records/zone/zone-goods'
import { $parseFloat } from '@/core/util/amount'

/** What the goods are sorted by, or the places that they can come from: one excludes the other. */
export type Order = 'sort' | 'sales' | 'policy' | 'area'

export type Category = 'USER_TYPE' | 'INDICATION' | 'OTC_TYPE' | 'JX' | 'EXPTYPE' | 'DOSAGE_FORM' | 'MANUFACTURER'

/** Everything that a list of the zone's goods is narrowed and sorted by. It is never changed, only replaced. */
export interface Choice {
  order?: Order
  /** Provinces, by `districtId`. */
  areas: string[]
  chosen: Partial<Record<Category, FilterValue[]>>
  minPrice: string
  maxPrice: string
}

export const noChoice: Choice = { order: 'sort', areas: [], chosen: {}, minPrice: '', maxPrice: '' }

const single: Category[] = ['EXPTYPE', 'DOSAGE_FORM']

export const isChosen = ({ chosen }: Choice, category: Category, { value }: FilterValue) =>
  Boolean(chosen[category]?.some(entry => entry.value === value))

/** A second tap takes a value back; of some categories only one counts. */
export function toggled(choice: Choice, category: Category, value: FilterValue): Choice {
  const others = single.includes(category) ? [] : (choice.chosen[category] ?? []).filter(entry => entry.value !== value.value)
  return { ...choice, chosen: { ...choice.chosen, [category]: isChosen(choice, category, value) ? others : [...others, value] } }
}

export const without = (choice: Choice, category: Category): Choice => ({ ...choice, chosen: { ...choice.chosen, [category]: [] } })

export const toggledArea = (choice: Choice, area: string): Choice => ({
  ...choice,
  order: 'area',
  areas: choice.areas.includes(area) ? choice.areas.filter(other => other !== area) : [...choice.areas, area],
})

/** Another order; the one in force is taken back. */
export const sortedBy = (choice: Choice, order: Order): Choice =>
  ({ ...choice, areas: [], order: choice.order === order ? undefined : order })

/** The choice as the server is asked for it. */
export function conditionOf({ order, areas, chosen, minPrice, maxPrice }: Choice): LcProductCondition {
  const is = (other: Order): YesNo => order === other ? 'Y' : 'N'
  const values = (category: Category) => chosen[category]?.map(({ value }) => value) ?? []
  const [isJicai = '', both] = values('JX')
  return {
    isDefaultSort: is('sort'),
    salesSort: is('sales'),
    isPolicy: is('policy'),
    areas,
    otcTypes: values('OTC_TYPE'),
    isJicai: both ? '' : isJicai as YesNo | '',
    expType: values('EXPTYPE')[0],
    // Under its name, unlike all others.
    dosageForm: chosen.DOSAGE_FORM?.[0]?.label,
    minPrice: minPrice || undefined,
    maxPrice: maxPrice || undefined,
    manufacturer: values('MANUFACTURER').join(','),
    labelCodes: [values('USER_TYPE'), values('INDICATION')].filter(codes => codes.length),
  }
}

export const isInverted = ({ minPrice, maxPrice }: Choice) =>
  Boolean(minPrice && maxPrice) && $parseFloat(minPrice) > $parseFloat(maxPrice)

/** A range without sense, or a price of which only a sign or point has been typed. */
export const isUnclear = (choice: Choice) =>
  isInverted(choice) || [choice.minPrice, choice.maxPrice].some(price => Number.isNaN($parseFloat(price)))

/** Why the price range cannot be searched for. */
export function priceFault(choice: Choice): string | undefined {
  if (isUnclear(choice))
    return '请输入正确的价格'
  return [choice.minPrice, choice.maxPrice].some(price => $parseFloat(price) < 0) ? '价格不能小于0' : undefined
}

/** Up to ten as it is, above that its first digit: "30+" for 35. */
export function countText(count: number): string {
  const [first, ...others] = String(count)
  return count <= 10 ? String(count) : `${first}${'0'.repeat(others.length)}+`
}

/** The groups that hold something of what was searched for, and only that. */
export const holding = (groups: InitialGroup[], text: string): InitialGroup[] =>
  groups.map(group => ({ ...group, entries: group.entries.filter(({ label, searched }) => (searched ?? label).includes(text)) }))
    .filter(({ entries }) => entries.length)

/** The order and the areas stay. */
export const unfiltered = ({ order, areas }: Choice): Choice => ({ ...noChoice, order, areas })

/** What has been chosen of a long category: the name where there can be only one, else how many. */
export function chosenText({ chosen }: Choice, category: Category): string {
  const values = chosen[category] ?? []
  return values.length ? single.includes(category) ? values[0]!.label : String(values.length) : ''
}
