import type { SalesmanInterestProduct, SavedReminder } from '@/records/goods/variety-subscription'
import { pageInterestProduct, saveInterestProduct } from '@/api/goods/variety-subscriptions'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'

const isSame = (one: SavedReminder, other: SavedReminder) =>
  one.buyersId === other.buyersId && one.productId === other.productId && one.days === other.days && one.frequency === other.frequency

/** The server's list, if the reminder stands there as it was saved. */
async function saved(reminder: SavedReminder, productCode: string) {
  const answer = await pageInterestProduct({ pageNum: 1, pageSize: 100, condition: { productKeyword: productCode } })
  return answer.data?.records.some(entry => isSame(entry, reminder)) ? answer : undefined
}

/** Saves a reminder and goes back. One that would be due already is only saved when the user wants it so. */
export function useReminderSaving() {
  const page = usePage()
  const sendOnce = useSendOnce()

  return async (
    reminder: SavedReminder,
    { productCode, daysBetween = 0 }: Pick<SalesmanInterestProduct, 'productCode' | 'daysBetween'>,
  ) => {
    const isWanted = reminder.days >= daysBetween || await page.dialog({
      title: '提示',
      content: '提醒周期天数小于距客户上次采购天数,将按照设置的提醒频率进行提醒,是否继续保存？',
      showClose: true,
    })
    if (!isWanted)
      return
    const { outcome } = await sendOnce(() => saveInterestProduct(reminder), { success: '操作成功', look: () => saved(reminder, productCode) })
    if (outcome === 'accepted')
      page.leave()
  }
}
