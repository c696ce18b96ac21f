export const scopeWords = ['采购', '收货', '其他'] as const
export type ScopeWord = typeof scopeWords[number]

/** What an attorney may do for the customer. */
export interface ProxyScope {
  ticked: ScopeWord[]
  /** What 其他 stands for. */
  other: string
}

/** Reads a text such as "采购,收货,其他,代办", whatever parts its words. 其他 ends them: what follows was typed, commas included. */
export function readScope(text: string): ProxyScope {
  const [words = '', ...typed] = text.split('其他')
  const hasOther = typed.length > 0
  return {
    ticked: scopeWords.filter(word => word === '其他' ? hasOther : words.includes(word)),
    other: typed.join('其他').slice(1),
  }
}

export const writeScope = ({ ticked, other }: ProxyScope): string =>
  [...ticked, ...other ? [other] : []].join()

/** Every attorney may purchase; the other boxes can be ticked and unticked. */
export function tickScope({ ticked, other }: ProxyScope, tapped: ScopeWord): ProxyScope {
  const isTicked = (word: ScopeWord) => word === '采购' || ticked.includes(word) !== (word === tapped)
  return { ticked: scopeWords.filter(isTicked), other: isTicked('其他') ? other : '' }
}
