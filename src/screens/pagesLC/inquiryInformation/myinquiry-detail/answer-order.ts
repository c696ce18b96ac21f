/*
 * Looks up a company's offer for a product, puts the answered price and the reply's id on it, and
 * hands it to the product page as a message. It stops before opening the page when the request
 * fails, the offer is gone or the reply is not found.
 */
import type { InquireDetail } from '@/records/zone/zone-inquiry'
import { appOrgProductPage } from '@/api/zone/zone-offers'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'

/** Opens the goods with an order at the price that a company has answered. */
export function useAnswerOrder() {
  const page = usePage()

  return async (productCode: string, { orgId, orgNm, replyId, replyVos }: InquireDetail) => {
    const found = await page.behindMask(appOrgProductPage({ pageNum: 1, pageSize: 1, condition: { productCode, mOrgId: orgId } }))
      .catch(() => undefined)
    if (!found)
      return
    const offer = found.data?.records?.[0]
    if (!offer)
      return void $_msg('商品不存在')
    // A company may have several replies; the one named by `replyId` sets the price.
    const answer = replyVos?.find(reply => reply.replyId === replyId)
    if (answer) {
      // The answered price stands after the spread, so it replaces the offer's own.
      const data = { ...offer, executablePrice: answer.executablePrice, replyId, orgId, orgNm }
      await page.open('pagesLC/price-comparison/index', { productCode }, { messages: { submitOrderEvents: { data } } })
    }
  }
}
