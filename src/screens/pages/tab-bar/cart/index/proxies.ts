import { findBuyersProxyList } from '@/api/cart/cart'
import { useRecord } from '@/core/lists/record'
import { quietly } from '@/core/request/manner'
import { store } from '@/core/store'

/** The purchase powers of attorney that the served customer has given. */
const ask = () => findBuyersProxyList({ buyersId: store.selectCustomer?.buyersId ?? '' })
// Nobody hears that the server refuses it for nobody: he has just been told why he serves nobody any more.
export const useProxies = () => useRecord(() => store.selectCustomer ? ask() : quietly(ask))

export type Proxies = ReturnType<typeof useProxies>
