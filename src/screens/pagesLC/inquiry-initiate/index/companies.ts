/*
 * Holds the list of companies for a product and the ids chosen from it. `load` fills the list and
 * starts a new choice; `toggle` and `toggleAll` then replace the choice through the functions of
 * asked-companies, which keep the limit of five. What is to be asked is derived from both, so it
 * follows a change of either.
 */
import type { InquireOrgVo } from '@/records/zone/zone-inquiry'
import { computed, reactive, ref } from 'vue'
import { findOrgSortAndStock } from '@/api/zone/zone-inquiries'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'
import { isEveryChosen, mostCompanies, withCompany, withEvery } from './asked-companies'

export type CompanySort = 'STOCK' | 'DISTANCE'

/** The companies that offer the goods, and which of them are to be asked. */
export function useCompanies() {
  const { behindMask } = usePage()
  const rows = ref<InquireOrgVo[]>([])
  const chosen = ref<string[]>([])
  const sort = ref<CompanySort>('STOCK')
  const state = ref<'coming' | 'there' | 'failed'>('coming')

  /** What is shown stays until another order has come. */
  async function load(productCode: string, wanted: CompanySort) {
    try {
      const { data } = await behindMask(findOrgSortAndStock(productCode, wanted))
      state.value = 'there'
      // Set only after the answer, so a failed request leaves the order that the rows really have.
      sort.value = wanted
      // An empty answer leaves the rows and the choice as they were.
      if (data?.length) {
        rows.value = data
        chosen.value = []
      }
    }
    catch {
      // Once a list has been there, a later failure does not take it off the screen.
      if (state.value !== 'there')
        state.value = 'failed'
    }
  }

  const tellMost = () => $_msg(`最多可向${mostCompanies}家公司询价`)

  function toggle(orgId: string) {
    const after = withCompany(chosen.value, orgId)
    if (after)
      chosen.value = after
    else
      void tellMost()
  }

  function toggleAll() {
    chosen.value = withEvery(rows.value, chosen.value)
    // Of seven different companies only the first five get chosen, so the user is told why.
    if (rows.value.length > mostCompanies)
      void tellMost()
  }

  return reactive({
    rows,
    sort,
    state,
    /** Those to be asked, in the order of the list. */
    asked: computed(() => rows.value.filter(({ orgId }) => chosen.value.includes(orgId))),
    isAllTicked: () => isEveryChosen(rows.value, chosen.value),
    load,
    toggle,
    toggleAll,
  })
}
