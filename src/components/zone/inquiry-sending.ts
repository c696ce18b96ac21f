import type { InquirePriceSaveVo } from '@/records/zone/zone-inquiry'
import { pageInquirePriceToApp, saveInquirePrice } from '@/api/zone/zone-inquiries'
import { useSendOnce } from '@/core/sending/send-once'
import { isSince } from '@/core/time/server-clock'
import { store } from '@/core/store'

/** The user's own inquiry about the goods since then, also one that he has changed after it was sent: no company is asked twice. */
async function sentInquiry({ productCode, orgIds }: InquirePriceSaveVo, since: number) {
  const { data: { records } } = await pageInquirePriceToApp({
    pageNum: 1,
    pageSize: 10,
    condition: { productKeyword: productCode, inquirePriceType: 'MY', replyStatus: '' },
  })
  return records.find(inquiry => isSince(inquiry.createTime, since)
    && inquiry.productCode === productCode
    && inquiry.operatorName === store.userInfo?.name
    && inquiry.detailsVos.some(({ orgId }) => orgIds.includes(orgId)))
}

/** Sends an inquiry, once. True when the companies have it. */
export function useInquirySending() {
  const sendOnce = useSendOnce()

  return async (inquiry: InquirePriceSaveVo): Promise<boolean> => {
    const { outcome } = await sendOnce<unknown>(() => saveInquirePrice(inquiry), {
      elsewhere: () => '询价提交成功',
      form: inquiry,
      look: since => sentInquiry(inquiry, since),
    })
    return outcome === 'accepted'
  }
}
