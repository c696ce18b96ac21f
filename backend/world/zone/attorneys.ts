import type { ZoneProxy } from '../../../src/records/zone/zone-user.ts'
import { dateText, midnight } from '../time.ts'
import { skuParts } from './offers.ts'

/** A person who may buy for a company; some may do so at certain sellers only. */
interface Attorney extends ZoneProxy { sellers?: string[] }

const attorneys = (): Attorney[] => [
  { name: '阮怀瑾', ipNum: '330100198803010017', proxyEndDate: dateText(midnight(1)) },
  { name: '程书瑶', ipNum: '330100199105120026', proxyEndDate: dateText(midnight()), sellers: ['1001', '1002', '1003'] },
  { name: '尹嘉木', ipNum: '330100199007230035', proxyEndDate: dateText(midnight()) },
  { name: '骆初晴', ipNum: '330100199411080044', proxyEndDate: dateText(midnight(-300)) },
]

/** Who may buy this offer, also those whose powers have run out. */
export function attorneysFor(skuId: string): ZoneProxy[] {
  const { orgId } = skuParts(skuId)
  return attorneys().filter(({ sellers }) => sellers?.includes(orgId) ?? true).map(({ sellers, ...proxy }) => proxy)
}

/** One who may buy this offer today; his last day still counts. */
export const attorneyWith = (ipNum: string, skuId: string): ZoneProxy | undefined =>
  attorneysFor(skuId).find(proxy => proxy.ipNum === ipNum && proxy.proxyEndDate >= dateText(Date.now()))
