import type { InquirePriceType } from '@/records/zone/zone-inquiry'
import { findInquirePriceDetails, isRead } from '@/api/zone/zone-inquiries'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'

/** The inquiry that the page is about, brought up to date and marked as read each time the user comes to see it. */
export function useShownInquiry(inquirePriceType: InquirePriceType) {
  const page = usePage()
  const asked = { inquirePriceId: page.query.inquirePriceId ?? '', inquirePriceType }
  const inquiry = useRecord(() => findInquirePriceDetails(asked))

  page.onShow(async () => {
    await inquiry.refresh()
    if (inquiry.data && !inquiry.failed)
      isRead(asked).catch(() => {}) // the next look marks it
  })
  return inquiry
}
