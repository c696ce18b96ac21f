import type { OrgOrderTypeVo } from '@/records/cart/settlement'
import { watch } from 'vue'
import { getOrgOrderTypeList } from '@/api/cart/settlement'
import { useRecord } from '@/core/lists/record'

/** The kinds of order that the organisation knows, if it does. `choose` hears of the usual one when they have come. */
export function useOrderTypes(choose: (usual?: OrgOrderTypeVo) => void) {
  const types = useRecord(getOrgOrderTypeList)
  watch(() => types.data, known => choose(known?.find(type => type.isDefault === 'Y')))
  void types.refresh()
  return types
}
