import { findBuyersProxyList } from '@/api/cart/cart'
import { useRecord } from '@/core/lists/record'
import { store } from '@/core/store'

/** The purchase powers of attorney that the served customer has given. */
export const useProxies = () => useRecord(() => findBuyersProxyList({ buyersId: store.selectCustomer?.buyersId ?? '' }))

export type Proxies = ReturnType<typeof useProxies>
