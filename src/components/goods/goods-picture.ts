import type { ProductVo } from '@/records/goods/goods'
import type { ProductDetail } from '@/records/goods/goods-detail'

/** The product's first picture; empty when it has none. */
export const pictureOf = ({
  picUrl,
  pictUrls,
  imgArray,
}: Partial<Pick<ProductVo & ProductDetail, 'picUrl' | 'pictUrls' | 'imgArray'>>): string =>
  picUrl || pictUrls?.split(',')[0] || imgArray?.[0] || ''
