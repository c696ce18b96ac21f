import type { ProductVo } from '@/records/goods/goods'
import type { GoodsCondition } from '@/records/goods/goods-condition'
import type { ProductCheckInfo, ProductDetail, ProductLicense, ProductTax } from '@/records/goods/goods-detail'
import type { BatchInfo, LotCondition, SkuBatchRecord } from '@/records/goods/goods-lots'
import type { PageQuery, PageResult, ResponseBody, YesNo } from '@/records/app/page'
import type { VarietyDetail } from '@/records/goods/variety'
import { ask } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

const allGoods: PageQuery<GoodsCondition> = {
  pageNum: 1,
  pageSize: 10,
  condition: { searchFiled: '', orderFiled: '', categoryId: '', categoryCode: '', orgId: '', otcType: '', isOnSale: '' },
}

/** A condition replaces the usual one whole. */
export const pageIndexProduct = (query: Partial<PageQuery<GoodsCondition>> = {}) =>
  ask.post<PageResult<ProductVo>>('lht/product/pageIndexProduct', { ...allGoods, ...query })

/** Goods that are not on file in the organisation, too. */
export const pageAllProduct = (query: PageQuery<GoodsCondition>) =>
  ask.post<PageResult<ProductVo>>('lht/product/pageAllProduct', query, apiVersion2)

/** The same goods in all companies of the group. */
export const otherCompanyProductDetails = (product: { productCode: string }) =>
  ask.get<VarietyDetail>('lht/product/otherCompanyProductDetails', product)

/** Resolves and rejects with the whole response. */
export const getProductDetail = (product: { productId: string, batch?: string }) =>
  ask.Api<ProductDetail>('lht/product/getProductDetail', product)

export const findProductTax = (product: { productCode: string }) =>
  ask.get<ProductTax>('lht/product/findProductTax', product)

/** Whether a lot of the product is near its expiry. */
export const getBuyersJyPHXQ = (product: { productId: string }) =>
  ask.post<{ isRed: YesNo } | null>('skuInfo/front/getSkuInfoTwoDataBuyers', product)

export const getLicensePicUrlList = (product: { productId: string }) =>
  ask.get<ProductLicense[]>('app/front/product/getLicensePicUrlList', product)

/** Whether the served customer may buy the goods. */
export const queryControlledSales = (product: { productId: string }) =>
  ask.get<ProductCheckInfo>('lht/product/queryControlledSales', product)

/** A lot that comes without its record has an empty one. */
function withRecords<Lot extends Pick<BatchInfo | SkuBatchRecord, 'skuInfo'>>(answer: ResponseBody<PageResult<Lot>>) {
  answer.data?.records?.forEach((lot) => { lot.skuInfo ??= {} })
  return answer
}

export const pageBatchInfo = (query: PageQuery<{ productId: string, productCode: string }>) =>
  ask.post<PageResult<BatchInfo>>('lht/product/pageBatchInfo', query).then(withRecords)

/** The lots by number, in an order of choice. */
export const findSkuAndBatchInfoList = (query: PageQuery<LotCondition>) =>
  ask.post<PageResult<SkuBatchRecord>>('lht/product/findSkuAndBatchInfoList', query).then(withRecords)
