import type { InquirePriceSaveVo } from '@/records/zone/zone-inquiry'
import { pageInquirePriceToApp, saveInquirePrice } from '@/api/zone/zone-inquiries'
import { toldElsewhere } from '@/core/lost-answer'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/send-once'
import { isSince } from '@/core/server-clock'

/** The inquiry, if it has been sent since then. A colleague's about the same goods names another contact. */
async function sentInquiry({ productCode, orgIds, contactName, contactPhone }: InquirePriceSaveVo, since: number) {
  const { data: { records } } = await pageInquirePriceToApp({
    pageNum: 1,
    pageSize: 10,
    condition: { productKeyword: productCode, inquirePriceType: 'MY', replyStatus: '' },
  })
  return records.find(inquiry => isSince(inquiry.createTime, since)
    && (inquiry.contactName ?? '') === contactName
    && (inquiry.contactPhone ?? '') === contactPhone
    && inquiry.detailsVos.length === orgIds.length
    && inquiry.detailsVos.every(({ orgId }) => orgIds.includes(orgId)))
}

/** Sends an inquiry, once. True when the companies have it. */
export function useInquirySending() {
  const page = usePage()
  const sendOnce = useSendOnce()

  return async (inquiry: InquirePriceSaveVo): Promise<boolean> => {
    const { outcome } = await sendOnce<unknown>(() => toldElsewhere(page, saveInquirePrice(inquiry), () => '询价提交成功'), {
      form: inquiry,
      look: since => sentInquiry(inquiry, since),
    })
    return outcome === 'accepted'
  }
}
