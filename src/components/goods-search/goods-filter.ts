import type { GoodsCondition } from '@/records/goods/goods-condition'

const fields = ['manufacturer', 'otcType', 'expCondition', 'dosageForm'] as const

/** What the filter drawer chooses; an empty text stands for no choice. */
export type FilterChoice = Required<Pick<GoodsCondition, typeof fields[number]>>

export const noChoice: FilterChoice = { manufacturer: '', otcType: '', expCondition: '', dosageForm: '' }

export const isFiltered = (condition: GoodsCondition) => fields.some(field => condition[field])

/** The filters in force. A maker's name that is searched for counts as his choice. */
export const choiceOf = (condition: GoodsCondition, isCompany: boolean): FilterChoice => ({
  manufacturer: condition.manufacturer || (isCompany && condition.searchFiled) || '',
  otcType: condition.otcType ?? '',
  expCondition: condition.expCondition ?? '',
  dosageForm: condition.dosageForm ?? '',
})

/** The condition with the choice laid over it. Another maker takes the place of the one that is searched for. */
export function narrowed(condition: GoodsCondition, choice: FilterChoice, isCompany: boolean): GoodsCondition {
  const isOther = isCompany && choice.manufacturer !== condition.searchFiled
  return { ...condition, ...choice, ...isOther && { searchFiled: '' } }
}
