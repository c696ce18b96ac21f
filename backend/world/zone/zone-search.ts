/*
 * Searches, counts and labels what other companies offer in the zone. A condition is turned once
 * into a test, which then runs over the offered goods; parts of the condition that are left out
 * let everything pass. Finding adds sales figures and a sort order, while the label lists run the
 * same test again with one choice lifted.
 */
import type { LcLabel, LcLabelGroup, LcLabelType, LcProduct, LcProductCondition } from '../../../src/records/zone/zone-goods.ts'
import type { World } from '../world.ts'
import type { OfferedGoods } from './zone-goods.ts'
import { otcCode } from '../goods/goods-search.ts'
import { fenOf } from '../money.ts'
import { holding, initialOf } from '../pinyin.ts'
import { DAY } from '../time.ts'
import { provinceOfCompany } from './companies.ts'
import { expiriesOf, offeredTo, soldByGroup, zoneRecord } from './zone-goods.ts'

/** Labels and makers have no other code than this. */
const codeOf = (name: string) => [...name].map(letter => letter.codePointAt(0)!.toString(36)).join('')

/** Days that goods are still good for. */
const expiry: Record<string, [from: number, to: number]> = {
  SIX_MONTHS: [0, 183],
  ONE_YEARS: [0, 365],
  ONE_TO_TWO_YEARS: [365, 730],
  THAN_TWO_YEARS: [730, Infinity],
}

/** What the office's lists hold, by category. */
const categories: Record<string, string[]> = { zc1: ['感冒止咳', '解热镇痛'], zc2: ['心脑血管', '内分泌'] }

/**
 * Labels of all types in one list, since a condition gives codes without their type.
 */
const labelsOf = ({ entry }: OfferedGoods) => Object.values(entry.labels ?? {}).flat()

/** Whether goods are what a condition asks for. */
function fitting(condition: LcProductCondition): (goods: OfferedGoods) => boolean {
  const {
    searchName = '',
    promotionCategoryId,
    areas,
    otcTypes,
    isJicai,
    expType,
    dosageForm,
    minPrice,
    maxPrice,
    manufacturer,
    labelCodes,
    isTop,
  } = condition
  const isIn = holding(searchName.trim())
  // Without a known expiry type both ends are undefined and the test below is skipped, so latest
  // is set wherever it is used.
  const [soonest, latest] = expiry[expType ?? ''] ?? []
  // Both limits are turned into fen, like the offers' prices; a missing upper limit becomes
  // Infinity.
  const [lowest, highest] = [fenOf(minPrice || 0), maxPrice ? fenOf(maxPrice) : Infinity]
  // Makers arrive as codes joined by commas, and empty pieces are dropped.
  const makers = manufacturer?.split(',').filter(Boolean) ?? []

  return (goods) => {
    const { product, entry, offers } = goods
    // Areas and expiry look only at offers with stock, while the price limits leave out offers
    // that are not priced yet but do not ask for stock. Each test may be met by a different offer.
    // Label codes come in groups: one code of a group is enough, but every group must be met, so
    // [[a, b], [c]] means a or b, together with c.
    return (isTop !== 'Y' || entry.isTop)
      && [product.drugNm, product.productNm, product.productCode, product.manufacturer].some(isIn)
      && (!promotionCategoryId || Boolean(categories[promotionCategoryId]?.includes(product.category)))
      && (!areas?.length || offers.some(({ orgId, stock }) => stock > 0 && areas.includes(provinceOfCompany(orgId) ?? '')))
      && (!otcTypes?.length || otcTypes.includes(otcCode(product)))
      && (!isJicai || entry.isJicai === (isJicai === 'Y'))
      && (soonest === undefined || expiriesOf(offers).some(end => end > Date.now() + soonest * DAY && end <= Date.now() + latest! * DAY))
      && (!dosageForm || product.dosageForm === dosageForm)
      && (!(minPrice || maxPrice) || offers.some(({ price }) => price > 0 && price >= lowest && price <= highest))
      && (!makers.length || makers.includes(codeOf(product.manufacturer)))
      && (labelCodes ?? []).every(codes => labelsOf(goods).some(name => codes.includes(codeOf(name))))
  }
}

export function findZoneGoods(world: World, orgId: string, condition: LcProductCondition): LcProduct[] {
  // Counted once for both the sorting and the records, as it goes through all orders.
  const sold = soldByGroup(world)
  const piecesOf = ({ product }: OfferedGoods) => sold.get(product.productId)?.all ?? 0
  const found = offeredTo(world, orgId).filter(fitting(condition))
  // Only one sorting applies, the first that is asked for: newest, then sales, then policy. Goods
  // that tie keep the order in which the zone holds them.
  if (condition.newOnSaleSort === 'Y') found.sort((one, other) => other.entry.offeredSince - one.entry.offeredSince)
  else if (condition.salesSort === 'Y') found.sort((one, other) => piecesOf(other) - piecesOf(one))
  else if (condition.isPolicy === 'Y') found.sort((one, other) => Number(other.entry.hasPolicy) - Number(one.entry.hasPolicy))
  return found.map(goods => zoneRecord(world, goods, sold.get(goods.product.productId)))
}

/**
 * Uses the same test as the search, so the number agrees with the list, but saves the work of
 * counting sales.
 */
export const countZoneGoods = (world: World, orgId: string, condition: LcProductCondition): number =>
  offeredTo(world, orgId).filter(fitting(condition)).length

/**
 * Goods often share a name; each name is kept once, where it first appears.
 */
const asLabels = (names: string[]): LcLabel[] => [...new Set(names)].map(name => ({ name, code: codeOf(name) }))

/** Under their initials, those without one last. */
function byInitial(names: string[]): Record<string, LcLabel[]> {
  // Anything but a single capital letter goes under '#'.
  const labels = asLabels(names).map(label => ({ label, initial: initialOf(label.name).match(/^[A-Z]$/)?.[0] ?? '#' }))
  // Comparing with '#' first moves it behind the letters: B, # and A become A, B and #.
  const initials = [...new Set(labels.map(({ initial }) => initial))]
    .sort((one, other) => Number(one === '#') - Number(other === '#') || one.localeCompare(other))
  return Object.fromEntries(initials.map(initial => [initial, labels.filter(label => label.initial === initial).map(({ label }) => label)]))
}

/** The labels of what a condition finds. The choice within a type is left out of account there, or no second one could be added to it. */
export function zoneLabels(world: World, orgId: string, condition: LcProductCondition): LcLabelGroup[] {
  const offered = offeredTo(world, orgId)
  // An explicit undefined in the change overwrites the condition's value, which is how a single
  // choice is lifted.
  const found = (change: LcProductCondition) => offered.filter(fitting({ ...condition, ...change }))

  function group(type: LcLabelType): LcLabelGroup {
    const namesIn = (goods: OfferedGoods[]) => goods.flatMap(({ entry }) => entry.labels?.[type] ?? [])
    // Taken from all that is offered and not from what was found, so that a chosen code is
    // recognised as this type's even when the other choices exclude its goods.
    const own = new Set(namesIn(offered).map(codeOf))
    // Groups with a code of this type are dropped and the others stay. With a user type and an
    // indication chosen, the user types come from goods with that indication, and the indications
    // from goods for that user type.
    return {
      type,
      labelList: asLabels(namesIn(found({ labelCodes: condition.labelCodes?.filter(codes => !codes.some(code => own.has(code))) }))),
    }
  }

  return [
    group('USER_TYPE'),
    group('INDICATION'),
    {
      type: 'DOSAGE_FORM',
      labelMap: Object.fromEntries(Object.entries(byInitial(found({ dosageForm: undefined }).map(({ product }) => product.dosageForm)))
        .map(([initial, labels]) => [initial, labels.map(label => ({ ...label, dictName: label.name }))])),
    },
    { type: 'MANUFACTURER', labelMap: byInitial(found({ manufacturer: undefined }).map(({ product }) => product.manufacturer)) },
  ]
}
