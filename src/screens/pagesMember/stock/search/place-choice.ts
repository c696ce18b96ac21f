import type { GoodsOwnerEntry, StockPlace, WarehouseVo } from '@/records/goods/stock-query'
import { ownerOf } from '@/components/stock-query/query-form'

/** An owner or a warehouse in its picker. */
export interface PlaceOption extends StockPlace {
  /** Under which it stands in the index; without one it stands under none. */
  letter: string
  category?: string
  disabled?: boolean
  /** Why it can't be chosen; shown to a user who taps it. */
  obstacle?: string
}

export interface PlaceBlock {
  letter: string
  /** Its header can be ticked; without one there is none. */
  category?: string
  options: PlaceOption[]
}

export const ownerOption = (owner: GoodsOwnerEntry): PlaceOption =>
  ({ ...ownerOf(owner), letter: owner.cssClass?.[0] ?? '-', category: owner.listClass || '-', disabled: owner.isChoose === 'N' })

export const warehouseOption = ({ warehouseId, warehouseCode, warehouseName }: WarehouseVo): PlaceOption =>
  ({
    label: warehouseName,
    value: warehouseId,
    name: warehouseCode,
    letter: warehouseCode?.[0] ?? '',
    obstacle: warehouseCode ? undefined : '该仓库没有编码，不能作为查询条件',
  })

/** Options by letter and category, in the order in which these first come; digits stand before letters. */
export function blocksOf(options: PlaceOption[]): PlaceBlock[] {
  const blocks = new Map<string, PlaceBlock>()
  for (const option of options) {
    const key = JSON.stringify([option.letter, option.category])
    const block = blocks.get(key)
    if (block)
      block.options.push(option)
    else
      blocks.set(key, { letter: option.letter, category: option.category, options: [option] })
  }
  const letters = [...new Set(options.map(option => option.letter))]
  const rank = (letter: string) => /^\d$/.test(letter) ? Number(letter) : 10 + letters.indexOf(letter)
  return [...blocks.values()].sort((one, other) => rank(one.letter) - rank(other.letter))
}

export const fits = ({ name, label }: PlaceOption, text: string) => [name, label].some(part => part?.includes(text))

const enabled = (options: PlaceOption[]) => options.filter(option => !option.disabled)

export const areAllChosen = (options: PlaceOption[], chosen: ReadonlySet<string>) =>
  enabled(options).length > 0 && enabled(options).every(option => chosen.has(option.value))

/** Ticks all that can be ticked, or takes all ticks away when nothing is missing. */
export function turnAll(options: PlaceOption[], chosen: ReadonlySet<string>): Set<string> {
  const result = new Set(chosen)
  const takesAway = areAllChosen(options, chosen)
  for (const { value } of enabled(options)) {
    if (takesAway)
      result.delete(value)
    else
      result.add(value)
  }
  return result
}

/** The ticked places. Those that were chosen before stay, also while the list is coming or where it lacks one. */
export const placesOf = (ticked: ReadonlySet<string>, chosen: StockPlace[], offered: PlaceOption[] = []): StockPlace[] =>
  [...new Map([...chosen, ...offered].map(({ label, value, name }) => [value, { label, value, name }])).values()]
    .filter(({ value }) => ticked.has(value))
