import type { Customer } from '../../customers/customers.ts'
import type { Product } from '../../goods/goods.ts'
import { refuse } from '../../../answer.ts'
import { purchaseCheck } from '../../goods/purchase-check.ts'

/** Ends what is done for a customer who may not buy the goods. The app opens a popup for the code "8". */
export function assertMayBuy(customer: Customer, product: Product) {
  const { lackList, expireList, rangeName, msg } = purchaseCheck(product, customer)
  if (lackList.length) refuse('8', `客户缺少${lackList.join('、')}，暂无法加购`)
  if (expireList.length) refuse('1', `客户的${expireList.join('、')}已过期，暂无法加购`)
  if (rangeName) refuse('1', `客户缺少经营范围【${rangeName}】，暂无法加购`)
  if (msg.length) refuse('1', `${product.drugNm}：${msg[0]}`)
}
