/*
 * Supplies the values that each category of the search result offers and turns a quick filter into
 * the first choice. Flat categories give one list, grouped ones give groups by initial, and both
 * add chosen values that the labels no longer hold. New choices are built with toggled from
 * noChoice, so nothing shared is changed.
 */
import type { Category, Choice } from './choice'
import type { FilterValue, InitialGroup } from '@/components/goods-search/quick-filters'
import type { LcLabelGroup, LcLabelType } from '@/records/zone/zone-goods'
import { labelsByInitial, validities } from '@/components/zone/search-filters'
import { noChoice, toggled } from './choice'

export type FlatCategory = Exclude<Category, GroupedCategory>
export type GroupedCategory = 'DOSAGE_FORM' | 'MANUFACTURER'

const otcTypes: FilterValue[] = [
  { value: 'RX', label: 'RX' },
  { value: 'A_OTC', label: '甲OTC' },
  { value: 'B_OTC', label: '乙OTC' },
  { value: 'OTHER', label: '其他' },
]

/** In the order in which they are shown; the first four also stand above the list. Those without values take them from the labels. */
export const flatCategories: { category: FlatCategory, title: string, values?: FilterValue[] }[] = [
  { category: 'USER_TYPE', title: '适用人群' },
  { category: 'INDICATION', title: '适应症' },
  { category: 'OTC_TYPE', title: '处方类型', values: otcTypes },
  { category: 'JX', title: '集采', values: [{ value: 'Y', label: '集采' }, { value: 'N', label: '非集采' }] },
  { category: 'EXPTYPE', title: '效期', values: validities },
]

export const groupedTitles: Record<GroupedCategory, string> = { DOSAGE_FORM: '剂型', MANUFACTURER: '厂牌' }

/**
 * Groups of another type, or without a labelList, add nothing.
 */
const labelsOf = (labels: readonly LcLabelGroup[], type: LcLabelType): FilterValue[] =>
  labels
    .flatMap(group => group.type === type && 'labelList' in group ? group.labelList ?? [] : [])
    .map(({ code, name }) => ({ value: code, label: name }))

/** Chosen values that are no longer offered. They stay visible, so that the user can remove them. */
const leftOver = ({ chosen }: Choice, category: Category, offered: FilterValue[]) =>
  (chosen[category] ?? []).filter(({ value }) => !offered.some(entry => entry.value === value))

export function valuesOf(category: FlatCategory, labels: readonly LcLabelGroup[], choice: Choice): FilterValue[] {
  // The find cannot fail, as flatCategories has an entry for each FlatCategory. Fixed values win
  // over the labels.
  const offered = flatCategories.find(entry => entry.category === category)!.values ?? labelsOf(labels, category as LcLabelType)
  return [...offered, ...leftOver(choice, category, offered)]
}

export function groupsOf(category: GroupedCategory, labels: readonly LcLabelGroup[], choice: Choice): InitialGroup[] {
  const groups = labelsByInitial(labels, category)
  const left = leftOver(choice, category, groups.flatMap(({ entries }) => entries))
  if (!left.length)
    return groups
  // Left-over values join the "#" group, which is made if there is none and moved to the end. With
  // groups P and W and a chosen "d3" in neither, the result is P, W, "#".
  const rest = groups.find(({ initial }) => initial === '#')?.entries ?? []
  return [...groups.filter(({ initial }) => initial !== '#'), { initial: '#', entries: [...rest, ...left] }]
}

/** The choice that a quick filter of the search page comes to. */
export function firstChoice({ itemkey, itemlabel = '', itemvalue = '' }: {
  itemkey?: string
  itemlabel?: string
  itemvalue?: string
}): Choice {
  if (!itemkey)
    return noChoice
  // The label matters here, because conditionOf searches dosage forms by label and not by value.
  if (itemkey === 'dosageForm')
    return toggled(noChoice, 'DOSAGE_FORM', { value: itemvalue, label: itemlabel })
  // Any key other than dosageForm and expType is taken as a prescription type.
  const [category, values]: [Category, FilterValue[]] = itemkey === 'expType' ? ['EXPTYPE', validities] : ['OTC_TYPE', otcTypes]
  // The list's own label wins: "RX" that arrives as "处方RX" is shown as "RX". An unknown value
  // keeps the label it came with.
  return toggled(noChoice, category, values.find(({ value }) => value === itemvalue) ?? { value: itemvalue, label: itemlabel })
}
