import type { Product } from '../goods/goods.ts'

const scopes: Partial<Record<string, string>> = {
  中成药: '中成药',
  中药饮片: '中药饮片',
  医疗器械: '医疗器械',
  特殊药品: '精神药品',
  抗感染: '抗生素制剂',
}

/** The business scope that a product belongs to, as licences and powers of attorney name it. */
export const scopeOf = ({ category }: Product) => scopes[category] ?? '化学药制剂'

export const isWithinScope = (product: Product, businessRangeNames: string) => businessRangeNames.split('、').includes(scopeOf(product))
