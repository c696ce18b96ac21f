import type { QuickFilter } from '@/components/goods-search/quick-filters'
import type { GoodsCondition } from '@/records/goods/goods-condition'

type Texts = Required<Pick<GoodsCondition, 'searchFiled' | 'manufacturer' | 'otcType' | 'expCondition' | 'dosageForm'>>
type VarietyForm = Texts & { isExist: boolean }

export const emptyForm = (): VarietyForm =>
  ({ searchFiled: '', manufacturer: '', isExist: false, otcType: '', expCondition: '', dosageForm: '' })

/** A tap chooses a filter or takes it back. Only of the prescription types there may be several. */
export function toggled(form: VarietyForm, { key, value }: Pick<QuickFilter, 'key' | 'value'>): VarietyForm {
  const chosen = form[key].split(',').filter(Boolean)
  const others = key === 'otcType' ? chosen.filter(type => type !== value) : []
  return { ...form, [key]: (chosen.includes(value) ? others : [...others, value]).join(',') }
}
