import type { Customer } from '../customers.ts'
import type { Goods } from '../goods.ts'
import { refuse } from '../../answer.ts'
import { mayBuy } from '../goods.ts'
import { licenceRecords } from '../licences.ts'

/** Ends an addition to the cart of a customer who may not buy the goods. The app opens a popup for the code "8". */
export function assertMayBuy(customer: Customer, goods: Goods) {
  const missing = licenceRecords(customer.buyersId, customer.licences).filter(licence => licence.licenseStatus === 'LACK')
  if (missing.length) refuse('8', `客户缺少${missing.map(licence => licence.licenseNm).join('、')}，暂无法加购`)
  if (!goods.isExist || !goods.isOnSale) refuse('1', `${goods.drugNm}已下架`)
  if (!mayBuy(customer, goods)) refuse('1', `${goods.drugNm}不在该客户的经营范围内`)
}
