import type { ProductCheckInfo } from '../../../src/records/goods/goods-detail.ts'
import type { Customer } from '../customers/customers.ts'
import type { Product } from './goods.ts'
import { mayBuy } from './goods.ts'
import { statusOf } from '../customers/licences.ts'

const yesNo = (truth: boolean) => truth ? 'Y' : 'N'

/** Herbs that are food as well. */
const foods = ['枸杞子']
/** What stays in the body or enters it. */
const highRiskDevices = ['一次性使用无菌注射器']

const clinic = '1'
const wholesaler = '4'

function neededLicences({ buyerTypeCode }: Customer, { drugNm, category }: Product): string[] {
  const trade = buyerTypeCode === clinic ? '医疗机构执业许可证' : '药品经营许可证'
  return ['营业执照', ...category === '医疗器械' ? [] : [trade], ...foods.includes(drugNm) ? ['食品经营许可证'] : []]
}

/** Shops sell devices of the first and second class only. */
const missingScope = ({ buyerTypeCode }: Customer, { drugNm }: Product) =>
  highRiskDevices.includes(drugNm) && ![clinic, wholesaler].includes(buyerTypeCode) ? '第三类医疗器械' : ''

/** Why nobody can buy it. */
export function standstill({ isExist, isOnSale, isOffline, price }: Product): string | undefined {
  if (!isExist) return '该商品未在当前公司建档'
  if (!isOnSale) return '该商品已下架'
  if (isOffline) return '特殊商品,不可线上销售'
  return price ? undefined : '该商品尚未定价'
}

/** Whether the served customer may buy a product, and what is in the way. Stock is no part of it. */
export function purchaseCheck(product: Product, customer?: Customer): ProductCheckInfo {
  const stateOf = (name: string) => customer?.licences.filter(licence => licence.name === name).map(statusOf)[0] ?? 'LACK'
  const needed = customer ? neededLicences(customer, product) : []
  const lackList = needed.filter(name => stateOf(name) === 'LACK')
  const expireList = needed.filter(name => stateOf(name) === 'EXPIRE')
  const rangeName = customer ? missingScope(customer, product) : ''
  const stopped = standstill(product)
  const fitsType = !customer || mayBuy(customer, product)
  const isFree = !product.isControlled || customer?.buyerTypeCode !== wholesaler
  return {
    lackList,
    expireList,
    rangeName,
    isBuyersLicense: yesNo(!lackList.length && !expireList.length),
    isRange: yesNo(!rangeName),
    isNoForbidSales: yesNo(!stopped),
    isNoLimitQuantity: 'Y',
    isCustomerTypeBuy: yesNo(fitsType),
    isProductControl: yesNo(isFree),
    msg: [stopped, fitsType ? undefined : '特殊药品仅供医疗机构和商业公司采购', isFree ? undefined : '该商品为控销品种，不向商业公司供货']
      .filter(reason => reason !== undefined),
  }
}
