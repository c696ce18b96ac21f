import type { LcOrgProduct, LcPriceSort } from '@/records/zone/zone-offer'
import { isPrice } from '@/components/zone/goods-texts'
import { priceText } from '@/core/util/money'

interface PriceKind {
  sort: LcPriceSort
  /** By which the zone's office lets it be shown; its own price always is. */
  code?: string
  label: string
  /** Empty when the offer has none. */
  text: (offer: LcOrgProduct) => string
}

const one = (field: 'lcPrice' | 'erpTradePrice' | 'examPrice') => (offer: LcOrgProduct) =>
  isPrice(offer[field]) ? priceText(offer[field]) : ''

/** What an offer can say of its price, in the order in which it is read. */
export const priceKinds: PriceKind[] = [
  { sort: 'lcPriceSort', label: '蓝仓价', text: one('lcPrice') },
  { sort: 'erpPriceSort', code: 'ERP_PRICE', label: 'ERP批发价', text: one('erpTradePrice') },
  {
    sort: 'purchasePriceSort',
    code: 'PROTOCOL_PRICE',
    label: '协议进价',
    text: ({ minProtocolPrice, maxProtocolPrice }) =>
      [minProtocolPrice, maxProtocolPrice].filter(price => isPrice(price)).map(price => priceText(price)).join('~'),
  },
  { sort: 'examPriceSort', code: 'EXAM_PRICE', label: '售前考核成本', text: one('examPrice') },
]

/** Those that the zone shows, in the office's order: codes joined by ",". */
export const shownKinds = (codes = ''): PriceKind[] =>
  [priceKinds[0]!, ...new Set(codes.split(',').flatMap(code => priceKinds.find(kind => kind.code === code) ?? []))]
