export const scopeWords = ['采购', '收货', '其他'] as const
export type ScopeWord = typeof scopeWords[number]

/** What an attorney may do for the customer. */
export interface ProxyScope {
  ticked: ScopeWord[]
  /** What 其他 stands for. */
  other: string
}

/** Reads a text such as "采购,收货,其他,代办". 其他 ends the list: what follows was typed, commas included. */
export function readScope(text: string): ProxyScope {
  const parts = text.split(',')
  const end = parts.indexOf('其他') + 1 || parts.length
  return {
    ticked: scopeWords.filter(word => parts.slice(0, end).includes(word)),
    other: parts.slice(end).join(),
  }
}

export const writeScope = ({ ticked, other }: ProxyScope): string =>
  [...ticked, ...other ? [other] : []].join()

/** Every attorney may purchase; the other boxes can be ticked and unticked. */
export function tickScope({ ticked, other }: ProxyScope, tapped: ScopeWord): ProxyScope {
  const isTicked = (word: ScopeWord) => word === '采购' || ticked.includes(word) !== (word === tapped)
  return { ticked: scopeWords.filter(isTicked), other: isTicked('其他') ? other : '' }
}
