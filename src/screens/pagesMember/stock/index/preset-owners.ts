import type { StockPlace } from '@/records/goods/stock-query'
import { findGoodsOwners, handleStockParamRecords } from '@/api/goods/stock-query'
import { ownerOf } from '@/components/stock-query/query-form'
import { store } from '@/core/store'

/** Where the user looks first: the owners preset for him, else his own company. Fails when nobody can say: nowhere is everywhere. */
export async function presetOwners(): Promise<{ data: StockPlace[] }> {
  const [preset, all] = await Promise.allSettled([handleStockParamRecords(), findGoodsOwners(500)])
  const chosen = preset.status === 'fulfilled' ? (preset.value.data ?? []).filter(owner => owner.isChoose === 'Y') : []
  if (!chosen.length && all.status === 'rejected')
    throw all.reason
  const known = all.status === 'fulfilled' ? all.value.data?.records ?? [] : []
  return { data: (chosen.length ? chosen : known.filter(owner => owner.dictName === store.organisation?.merchantCode)).map(ownerOf) }
}
