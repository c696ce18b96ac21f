import type { ResponseBody } from '@/records/app/page'
import type { PaymentWayVo, Settlement } from '@/records/cart/settlement'
import { ref } from 'vue'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { inTurn } from '@/core/request/in-flight'
import { stillCosts } from '@/core/still-costs'
import { $_msg } from '@/core/util/toast'

type Settled = Pick<Settlement, 'paymentWayList' | 'paymentWayCode' | 'buyersReceiverAddrId' | 'isNoDiscount'>
type Answer<Data> = Promise<{ data: Data, msg?: string }>

interface Requests<Data> {
  load: () => Answer<Data>
  setWay: (way: PaymentWayVo) => Answer<Data>
  /** What is to be paid. */
  amountOf: (settlement: Data) => string
  /** Goes before the first question. */
  prepare?: () => Promise<unknown>
  /** Hears of each settlement that has been asked for. */
  seen?: (settlement: Data) => void
}

/** What the order comes to, as the server last told it. Whatever is shown as chosen is read from here. */
export function useSettlement<Data extends Settled>(requests: Requests<Data>) {
  const { behindMask, dialog, isClosed, onUnload } = usePage()
  const record = useRecord<Data>(load)
  const changing = ref(false)
  const left = new Promise<false>(resolve => onUnload(() => resolve(false)))

  const ask = () => inTurn(requests.load)

  async function load(): Answer<Data> {
    const isFirst = !record.data
    if (isFirst && requests.prepare)
      await inTurn(requests.prepare).catch(() => {})
    const answer = await ask()
    const ways = answer.data?.paymentWayList ?? []
    const way = isFirst && (ways.find(({ paymentWayCode }) => paymentWayCode === 'CASH') ?? ways[0])
    const settled = way ? await sendWay(way).catch(() => answer) : answer
    if (settled.data)
      requests.seen?.(settled.data)
    if (settled.data?.isNoDiscount === 'Y')
      void confirmNoDiscount()
    return settled
  }

  const sendWay = (way: PaymentWayVo) => inTurn(() => requests.setWay(way))

  const confirmNoDiscount = () => dialog({ title: '提示', content: '货到付款不享受商品优惠', confirmText: '确认' })

  /**
   * Sends a choice and shows what the order comes to then.
   * After a failure nobody knows whether the server has taken it, so it is asked.
   */
  async function change(send: () => Promise<Partial<ResponseBody<unknown>>>, { reloads = true } = {}): Promise<boolean> {
    changing.value = true
    try {
      return await behindMask((async () => {
        const answer = await inTurn(send).catch(() => undefined)
        if (answer?.data && !reloads)
          record.data = answer.data as NonNullable<Data>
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

  async function askAgain(): Promise<boolean> {
    const now = (await ask().catch(() => undefined))?.data
    record.data = now ?? record.data
    return Boolean(now)
  }

  /**
   * Whether the server still means what the user sees: an order must not silently be placed otherwise.
   * If not, he sees it now and has been told. Who leaves after he confirmed the order hears at once that it was not sent:
   * later he may have ordered anew.
   */
  async function isUpToDate(): Promise<boolean> {
    const known = record.data
    const amount = () => record.data && requests.amountOf(record.data)
    const isSame = await Promise.race([left, stillCosts(amount, askAgain, {
      notice: '结算金额发生变化，已重新计算',
      isWanted: () => !isClosed(),
    })])
    if (isClosed())
      void $_msg('订单未提交')
    if (!isSame || isClosed())
      return false
    const now = record.data
    if (known?.paymentWayCode === now?.paymentWayCode && known?.buyersReceiverAddrId === now?.buyersReceiverAddrId)
      return true
    void $_msg('结算信息发生变化，请确认后重新提交')
    return false
  }

  return { record, changing, change, chooseWay, isUpToDate }
}
