import type { InquiredGoods } from './inquiry'
import type { useInquiryForm } from './inquiry-form'
import type { InquirePriceSaveVo } from '@/records/zone/zone-inquiry'
import { pageInquirePriceToApp, saveInquirePrice } from '@/api/zone/zone-inquiries'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'
import { isFromThen } from '@/core/request/server-clock'
import { store } from '@/core/store'
import { inquiryOf } from './inquiry'

/**
 * Finds the inquiry after a lost answer: the user's own about these goods, from that time on. Also when he has changed it
 * since: no company is asked twice.
 */
async function sentInquiry({ productCode, orgIds }: InquirePriceSaveVo, sentAt: number) {
  const { data: { records } } = await pageInquirePriceToApp({
    pageNum: 1,
    pageSize: 10,
    condition: { productKeyword: productCode, inquirePriceType: 'MY', replyStatus: '' },
  })
  return records.find(inquiry => isFromThen(inquiry.createTime, sentAt)
    && inquiry.productCode === productCode
    && inquiry.operatorName === store.userInfo?.name
    && inquiry.detailsVos.some(({ orgId }) => orgIds.includes(orgId)))
}

/** Sends an inquiry, once, in the name that the form gets by itself. True when the companies have it. */
export function useInquirySending({ form, whenNamed }: ReturnType<typeof useInquiryForm>) {
  const sendOnce = useSendOnce()
  const untilBack = useUntilBack('询价未提交')

  return async (goods: InquiredGoods, orgIds: string[]): Promise<boolean> => {
    if (!await untilBack(whenNamed).then(() => true, () => false))
      return false
    const inquiry = inquiryOf(form, goods, orgIds)
    const { outcome } = await sendOnce<unknown>(() => saveInquirePrice(inquiry), {
      elsewhere: () => '询价提交成功',
      about: `inquiry ${inquiry.productCode}`,
      look: sentAt => sentInquiry(inquiry, sentAt),
    })
    return outcome === 'accepted'
  }
}
