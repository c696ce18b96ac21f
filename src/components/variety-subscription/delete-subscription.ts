import { saveInterestProduct } from '@/api/goods/variety-subscriptions'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'

/** Asks whether a subscription is to go, until the server agrees or the user leaves it. */
export function useSubscriptionDeletion() {
  const { dialog } = usePage()
  const sendOnce = useSendOnce()

  return async (salesmanInterestProductId: string, content = '订阅已失效，是否删除此条订阅？') => {
    while (await dialog({ title: '提示', content, confirmText: '删除', cancelText: '暂不删除', showClose: true })) {
      const { outcome } = await sendOnce(() => saveInterestProduct({ salesmanInterestProductId, isDelete: 'Y' }), { success: '删除成功' })
      if (outcome !== 'refused')
        return outcome
    }
  }
}
