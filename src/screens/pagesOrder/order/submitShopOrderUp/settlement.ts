import type { ShoppingCartType } from '@/records/cart'
import type { ResponseBody, YesNo } from '@/records/page'
import type { CarrierModeVo, PaymentWayVo, Settlement } from '@/records/settlement'
import { ref, shallowRef } from 'vue'
import { getSettlement, updateCarrierMode, updatePaymentWay } from '@/api/settlement'
import { useRecord } from '@/core/lists/record'
import { inTurn } from '@/core/request/in-flight'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialog'
import { behindMask } from '@/platform/loading'

export const byLogistics: CarrierModeVo = {
  carrierMode: 'LOGISTICS',
  selfPickupType: '',
  selfPickupId: '',
  selfPickupName: '',
  selfPickupIdentityCard: '',
  selfPickupMobile: '',
  selfPickupDate: '',
  selfPickupDepartment: '',
}

/** Whether goods can be sent to the address in force. One that is not in the customer's list is taken for granted. */
export const isAddressValid = ({ receiverAddrList, buyersReceiverAddrId }: Settlement) =>
  receiverAddrList?.find(address => address.buyersReceiverAddrId === buyersReceiverAddrId)?.isCheck !== 'N'

export const hasApprovedAddress = ({ receiverMobile, buyersReceiverAddrId }: Settlement) =>
  Boolean(receiverMobile && buyersReceiverAddrId)

export const expiredAddress = '该地址已过期暂不支持下单，请选择其他地址'

/** What an order must not silently be placed with when the server knows it otherwise. */
const agreed = ['originalTotalPrice', 'paymentWayCode', 'buyersReceiverAddrId'] as const

/** What the order comes to, as the server last told it. Whatever is shown as chosen is read from here. */
export function useSettlement(shoppingCartType: ShoppingCartType, isExistSpecialProduct: YesNo) {
  const cart = { shoppingCartType }
  const record = useRecord<Settlement>(load)
  /** Goods are short; only a change of the payment way tells. */
  const isOutOfStock = shallowRef<YesNo>('N')
  const changing = ref(false)

  const ask = () => inTurn(() => getSettlement(cart))

  async function load(): Promise<{ data: Settlement }> {
    const isFirst = !record.data
    if (isFirst)
      await inTurn(() => updateCarrierMode(byLogistics)).catch(() => {})
    const answer = await ask()
    const ways = answer.data?.paymentWayList ?? []
    const way = isFirst && (ways.find(({ paymentWayCode }) => paymentWayCode === 'CASH') ?? ways[0])
    const settled = way ? await sendWay(way).catch(() => answer) : answer
    if (settled.data) {
      void $_msg([
        isExistSpecialProduct === 'Y' && '订单中存在含麻/特殊商品，只支持货到付款、对公支付。',
        !isAddressValid(settled.data) && expiredAddress,
      ].filter(Boolean).join('\n'))
    }
    if (settled.data?.isNoDiscount === 'Y')
      void confirmNoDiscount()
    return settled
  }

  async function sendWay(way: PaymentWayVo) {
    const answer = await inTurn(() => updatePaymentWay({ ...way, ...cart }))
    isOutOfStock.value = answer.data?.isOutOfStock ?? 'N'
    return answer
  }

  const confirmNoDiscount = () => dialog({ title: '提示', content: '货到付款不享受商品优惠', confirmText: '确认' })

  /** Sends a choice and shows what the order comes to then. After a failure nobody knows whether the server has taken it, so it is asked. */
  async function change(send: () => Promise<Partial<ResponseBody<unknown>>>, { reloads = true } = {}): Promise<boolean> {
    changing.value = true
    try {
      return await behindMask((async () => {
        const answer = await inTurn(send).catch(() => undefined)
        if (answer?.data && !reloads)
          record.data = answer.data as Settlement
        else
          await record.refresh()
        const isDone = reloads || answer?.data
        if (answer && !isDone)
          void $_msg(`修改失败！${answer.msg ?? ''}`)
        return Boolean(answer && isDone)
      })())
    }
    finally {
      changing.value = false
    }
  }

  async function chooseWay(way: PaymentWayVo, isReturn = false): Promise<void> {
    const former = record.data?.paymentWayList.find(({ paymentWayCode }) => paymentWayCode === record.data?.paymentWayCode)
    if (!await change(() => sendWay(way), { reloads: false }) || isReturn)
      return
    if (record.data?.isNoDiscount !== 'Y')
      return void $_msg('修改成功！')
    if (!await confirmNoDiscount() && former && former.paymentWayCode !== way.paymentWayCode)
      await chooseWay(former, true)
  }

  /** Whether the server still means what the salesman sees. If not, he sees it now and has been told. */
  async function isUpToDate(): Promise<boolean> {
    const known = record.data
    const now = (await ask().catch(() => undefined))?.data
    if (!known || !now)
      return false
    const changed = agreed.find(field => known[field] !== now[field])
    if (!changed)
      return true
    record.data = now
    void $_msg(changed === 'originalTotalPrice' ? '结算金额发生变化，已重新计算' : '结算信息发生变化，请确认后重新提交')
    return false
  }

  return { record, cart, isOutOfStock, changing, change, chooseWay, isUpToDate }
}
