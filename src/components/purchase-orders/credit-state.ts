import { findByersCreditInfoList } from '@/api/customers/credit'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'

/** The state that the server gives when it could not find out the customer's credit. */
export const notFoundOut = '查询失败'

/** How the credit of an order's customer stands. */
export function useCreditState() {
  const page = usePage()
  let customerNo = ''
  const credit = useRecord(async () => ({ data: (await findByersCreditInfoList({ buyersNo: customerNo })).data?.creditState }))

  return Object.assign(credit, {
    /** With every load of the order. A customer whom only the outside system knows has no number, and no credit. */
    load(buyersNo: string) {
      customerNo = buyersNo
      if (buyersNo)
        void credit.refresh()
    },
    /** The user asks again, and is told what has come of it. */
    async askAgain() {
      await page.behindMask(credit.refresh())
      if (credit.failed || !credit.data)
        return undefined
      void $_msg(credit.data === notFoundOut ? notFoundOut : '资信已刷新')
      return credit.data
    },
  })
}

export type CreditState = ReturnType<typeof useCreditState>
