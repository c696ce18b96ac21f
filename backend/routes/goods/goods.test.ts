/*
 * Checks searching, suggestions, product pages and lots through the requests of the app. Two
 * tables carry most of it: one pairs search conditions with what each hit must fulfil, the other
 * pairs sample products with the trait that their detail or purchase check must show. The rows on
 * products rely on serving, which opens a session with a chosen customer.
 */
import type { ProductVo } from '../../../src/records/goods/goods.ts'
import type { GoodsCondition } from '../../../src/records/goods/goods-condition.ts'
import type { ProductCheckInfo, ProductDetail } from '../../../src/records/goods/goods-detail.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * Account and user are derived from the customer's id: b1002 gives the account e1002 and the user
 * b1002-u1. The customer must be selected before the session is returned, since later answers
 * depend on him.
 */
const serving = async (buyersId: string) => {
  const ask = await phone().session('sales')
  await ask(`/app/member/user/selectBranch?ettleAccountId=${buyersId.replace('b', 'e')}&buyersUserId=${buyersId}-u1`)
  return ask
}

// Each row has a title, a condition and a check for one hit. The check also gets the following
// hit, which is undefined for the last one, so that the rows on sorting can compare neighbours.
test.each<[string, GoodsCondition, (product: ProductVo, next?: ProductVo) => boolean]>([
  ['name and specification', { searchFiled: '阿奇霉素片 0.25g*6片' }, product => product.drugNm === '阿奇霉素片' && product.spec === '0.25g*6片'],
  ['initials', { searchFiled: 'amxl' }, product => product.drugNm === '阿莫西林胶囊'],
  ['Pinyin and specification', { searchFiled: 'Amoxilin 0.5g' }, product => product.drugNm === '阿莫西林胶囊' && product.spec.startsWith('0.5g')],
  ['part of the code', { searchFiled: 'sp10002' }, product => product.productCode.startsWith('SP10002')],
  ['maker', { manufacturer: '云栖渡制药' }, product => product.manufacturer === '云栖渡制药'],
  ['several classes', { otcType: 'A_OTC,B_OTC' }, product => product.otcType.endsWith('OTC')],
  ['goods in stock', { stockCondition: 'AVAILABLE' }, product => product.isZeroStock === 'Y' || product.stockVo.salesStockQuantity! > 0],
  ['rising price', { priceSort: 'ASC' }, (product, next) => !next || Number(product.price) <= Number(next.price)],
  ['falling stock', { stockSort: 'DESC' }, (product, next) => !next || product.stockVo.stockQuantity >= next.stockVo.stockQuantity],
])('goods are found by %s, as many as were counted', async (_, condition, fits) => {
  const ask = await phone().session('sales')
  // The page is large so that the hits fit on it and are checked together.
  const { data } = await ask('/lht/product/pageIndexProduct', { pageSize: 300, condition })
  // At least two hits are required; with none the next check would pass without testing anything,
  // and sorting needs a pair.
  expect(data.total).toBeGreaterThan(1)
  // The hits that do not fit are collected and compared with an empty list, so a failure shows
  // which products were wrong.
  expect(data.records.filter((product: ProductVo, index: number) => !fits(product, data.records[index + 1]))).toEqual([])
  // Counting takes the bare condition, not wrapped in a page query, and must reach the same total
  // as the search.
  expect((await ask('/lht/product/countPageIndexConditionNum?time=1', condition)).data).toBe(data.total)
})

test('a suggestion marks what was typed, also when it was typed in Pinyin', async () => {
  const ask = await phone().session('sales')
  // Characters, full Pinyin and capital initials must all lead to the same marked part of the
  // name.
  for (const keyword of ['莫西', 'moxi', 'MX']) {
    const { data } = await ask(`/lht/product/getKeyWordList?keyword=${encodeURIComponent(keyword)}`)
    // The attributes of the span are left open; only the place of the mark is tested.
    expect(data.drugNmList).toContainEqual(expect.stringMatching(/^阿<span[^>]*>莫西<\/span>林胶囊$/))
    // Products with the same name are one suggestion that lists their specifications.
    expect(data.productList).toContainEqual({ drugNm: '阿莫西林胶囊', specList: ['0.25g*24粒', '0.5g*20粒'] })
  }
})

/**
 * Takes the type first and returns a check for a product, so that it can stand directly in a row
 * of the table below.
 */
const inActivity = (type: string) => (product: ProductDetail) => product.activityTagList.some(tag => tag.activityType === type)

/** The README names them. */
test.each<[string, string, (product: ProductDetail, check: ProductCheckInfo) => unknown]>([
  ['p1011', 'is nearly expired', product => product.isSkuInfoRed === 'Y' && product.isValidity === 'Y'],
  ['p1012', 'is sold out', product => product.stockQuantity === 0 && product.isZeroStock === 'N'],
  ['p1021', 'needs no stock', product => product.stockQuantity === 0 && product.isZeroStock === 'Y'],
  ['p1031', 'is not on file', (product, check) => product.isExist === 'N' && check.isNoForbidSales === 'N'],
  ['p1013', 'is off the shelf', (product, check) => product.isLhtOnSale === 'N' && check.isNoForbidSales === 'N'],
  ['p1018', 'is not priced', product => product.price === '' && product.salePrice === ''],
  ['p1264', 'is not sold through the app', (product, check) => product.isSpecial === 'Y' && check.isNoForbidSales === 'N'],
  ['p1257', 'is a special drug', (product, check) => product.isPermission === 'N' && check.isCustomerTypeBuy === 'N'],
  ['p1273', 'needs a licence', (_, check) => check.lackList.includes('食品经营许可证')],
  ['p1293', 'is outside the business scope', (_, check) => check.rangeName],
  ['p1029', 'is in a flash sale', product => inActivity('DISCOUNT')(product) && Number(product.price) < Number(product.salePrice)],
  ['p1002', 'has a fixed price', inActivity('FIXED')],
  ['p1101', 'is in a fixed set meal', product => inActivity('FIXED_PACKAGE')(product) && product.discountPackageList?.[0]?.packagePrice],
  [
    'p1052',
    'is in a set meal to be put together',
    product => product.discountPackageList?.[0]?.discountPackageType === 'COLLOCATION_PACKAGE',
  ],
  ['p1281', 'is a device', product => product.isDevice === 'Y' && product.packageTagManualScanList?.length],
])('%s %s', async (productId, _, holds) => {
  // A customer is served in every row, because the purchase check judges the product together with
  // him.
  const ask = await serving('b1002')
  const [goods, check] = await Promise.all(['getProductDetail', 'queryControlledSales']
    .map(name => ask(`/lht/product/${name}?productId=${productId}`)))
  // Some rows return a text, a number or a length instead of a boolean, so any truthy value counts
  // as fulfilled.
  expect(holds(goods!.data, check!.data)).toBeTruthy()
})

test('lots come page by page; what they cost is told to those who may know', async () => {
  // Of 25 lots at 20 to a page, the second page holds the remaining 5.
  const query = { pageNum: 2, pageSize: 20, condition: { productId: 'p1016' } }
  const [chief, beginner] = await Promise.all(['sales', 'fresh']
    .map(async name => (await phone().session(name))('/lht/product/pageBatchInfo', query)))
  expect(chief!.data).toMatchObject({ total: 25, records: { length: 5 } })
  const costOf = ({ data }: typeof chief) => data.records[0].batchFactoryList[0].batchPriceList[0].batchPurchasePriceDesc
  // An empty text would become 0 as a number, so this also proves that a cost was told at all.
  expect(Number(costOf(chief))).toBeGreaterThan(0)
  expect(costOf(beginner)).toBe('')
})
