import type { PageAddress, WebAddress } from '@/pages'
import type { InformationVo } from '@/records/messages/information'
import { pageAddress } from '@/core/page-address'

/** Where a slide of the home leads: to a web page, to its goods or to its article. */
export function informationAddress({
  informationId,
  contentType,
  externalUrlAddress,
  productId,
}: InformationVo): PageAddress | WebAddress | undefined {
  if (contentType === 'LINK')
    return externalUrlAddress
  if (contentType !== 'PRODUCT')
    return pageAddress('pagesMessage/infomationContainer/index', { informationId })
  return productId
    ? pageAddress('pages/index/goodsDetails', { productId })
    : pageAddress('pagesCart/superAggregate/activetyIndex', { activityId: informationId, activityType: 'INFORMATION_PRODUCT' })
}
