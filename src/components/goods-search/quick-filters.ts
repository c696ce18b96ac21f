import type { DosageGroup } from '@/records/goods/goods-search'
import { computed, shallowRef } from 'vue'
import { getDosageFromInfo } from '@/api/app/dictionary'
import { inTurn } from '@/core/request/in-flight'

export type FilterKey = 'otcType' | 'expCondition' | 'dosageForm'
/** What a condition is filtered by; chips with these values are marked. Several are joined by ",". */
export type ActiveFilters = Partial<Record<FilterKey, string>>

export interface FilterValue {
  value: string
  label: string
  /** By which it is found, when that is another text. */
  searched?: string
}

/** A filter that one tap applies; `key` is its field of the condition. */
export interface QuickFilter<Key extends string = FilterKey> extends FilterValue {
  key: Key
}

/** What begins with the same letter. */
export interface InitialGroup { initial: string, entries: FilterValue[] }

export const otcTypes: QuickFilter[] = [
  { key: 'otcType', value: 'RX', label: '处方RX' },
  { key: 'otcType', value: 'A_OTC', label: '甲OTC' },
  { key: 'otcType', value: 'B_OTC', label: '乙OTC' },
  { key: 'otcType', value: 'OTHER', label: '其他' },
]

export const expConditions: QuickFilter[] = [
  { key: 'expCondition', value: 'IN_SIX_MONTH', label: '六个月内' },
  { key: 'expCondition', value: 'IN_NINE_MONTH', label: '九个月内' },
  { key: 'expCondition', value: 'ONE_YEARS', label: '一年内' },
  { key: 'expCondition', value: 'THAN_YEARS', label: '大于一年' },
]

const groups = shallowRef<DosageGroup[]>()

/** They are the same for everybody, and asked for until they are known. */
export const dosageForms = {
  get loading() { return !groups.value },
  get failed() { return groups.value?.length === 0 },
  async refresh() {
    groups.value = undefined
    const answer = await inTurn(getDosageFromInfo).catch(() => undefined) // the user has been told
    groups.value = answer?.data ?? []
  },
}

/** The dosage forms by their initials, under one of their names; nothing as long as they are coming. */
export function useDosageForms(text: 'dictName' | 'dictLabel') {
  if (!groups.value?.length)
    void dosageForms.refresh()
  return computed(() => groups.value?.flatMap(group => Object.entries(group)).map(([initial, forms]): InitialGroup =>
    ({ initial, entries: forms.map(form => ({ value: form[text], label: form[text] })) })))
}
