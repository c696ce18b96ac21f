import type { ResponseBody } from '@/records/app/page'
import type { PaymentWayVo, Settlement } from '@/records/cart/settlement'
import type { SettledGoods } from './goods-remarks'
import { ref } from 'vue'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { inTurn } from '@/core/request/in-flight'
import { stillCosts } from '@/core/sending/still-costs'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { contentOf } from './goods-remarks'

/** What the user sees chosen, as the server tells it. */
const choices = ['paymentWayCode', 'buyersReceiverAddrId', 'receiveRecordId', 'exchangeReceiveRecordId'] as const

type Settled = Pick<Settlement, 'paymentWayList' | 'paymentWayCode' | 'buyersReceiverAddrId' | 'isNoDiscount'>
  & Partial<Pick<Settlement, 'receiveRecordId' | 'exchangeReceiveRecordId'>>
type Answer<Data> = Promise<{ data: Data, msg?: string }>

interface Requests<Data> {
  load: () => Answer<Data>
  setWay: (way: PaymentWayVo) => Answer<Data>
  /** What is to be paid. */
  amountOf: (settlement: Data) => string
  /** Everything that will be sent. */
  goodsOf: (settlement: Data) => SettledGoods[]
  /** Sends a choice that the settlement's answer does not contain, so that its amounts include it. Runs before the first question. */
  prepare?: () => Promise<unknown>
  /** Hears of each settlement that has been asked for. */
  seen?: (settlement: Data) => void
}

/**
 * What the order comes to, as the server last told it. An order must be placed as the user has confirmed it. So the page shows as
 * chosen only what this record says. Any other choice is sent once more before `isUpToDate`.
 */
export function useSettlement<Data extends Settled>({ prepare = async () => {}, ...requests }: Requests<Data>) {
  const { behindMask, dialog, isClosed } = usePage()
  const untilBack = useUntilBack('订单未提交')
  const record = useRecord<Data>(load)
  const changing = ref(false)

  async function load(): Answer<Data> {
    if (!record.data)
      await inTurn(prepare).catch(() => {})
    const settled = await ask()
    if (settled.data)
      requests.seen?.(settled.data)
    return settled
  }

  /**
   * Only the answer to choosing a payment way contains what that way changes. So it is chosen again where the user has not
   * seen it in force: the server may have it already, after a lost answer or from another phone.
   */
  async function ask(): Answer<Data> {
    const answer = await inTurn(requests.load)
    const seen = record.data?.paymentWayCode
    const wanted = seen ? answer.data?.paymentWayCode : 'CASH'
    const ways = answer.data?.paymentWayList ?? []
    const way = ways.find(({ paymentWayCode }) => paymentWayCode === wanted) ?? ways[0]
    // The page may have been left: on the next one, the user has chosen anew.
    if (!way || way.paymentWayCode === seen || isClosed())
      return answer
    const settled = sendWay(way).catch((reason) => {
      if (seen)
        throw reason
      return answer
    })
    // CASH, paying online, changes no amounts. Where it is in force already, nobody waits until it has been chosen again.
    return !seen && answer.data.paymentWayCode === 'CASH' ? answer : settled
  }

  async function sendWay(way: PaymentWayVo): Answer<Data> {
    const former = record.data?.paymentWayList.find(({ paymentWayCode }) => paymentWayCode === record.data?.paymentWayCode)
    const answer = await inTurn(() => requests.setWay(way))
    if (answer.data?.isNoDiscount === 'Y')
      void confirmNoDiscount(way, former)
    return answer
  }

  async function confirmNoDiscount(way: PaymentWayVo, former = way) {
    const isAccepted = await dialog({ title: '提示', content: '货到付款不享受商品优惠', confirmText: '确认' })
    if (!isAccepted && !isClosed() && former.paymentWayCode !== way.paymentWayCode)
      await change(() => sendWay(former), { reloads: false })
  }

  /**
   * Sends a choice and shows what the order comes to then.
   * After a failure nobody knows whether the server has taken it, so it is asked.
   */
  async function change(send: () => Promise<Partial<ResponseBody<unknown>> | undefined>, { reloads = true } = {}): Promise<boolean> {
    changing.value = true
    try {
      return await behindMask((async () => {
        const answer = await inTurn(send).catch(() => undefined)
        if (answer?.data && !reloads) {
          record.data = answer.data as NonNullable<Data>
          if (record.loading)
            void record.refresh() // in place of the one that is coming: it may be older than the choice
        }
        else {
          await record.refresh()
        }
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

  async function chooseWay(way: PaymentWayVo): Promise<void> {
    if (await change(() => sendWay(way), { reloads: false }) && record.data?.isNoDiscount !== 'Y')
      void $_msg('修改成功！')
  }

  async function askAgain(): Promise<boolean> {
    const now = await ask().then(({ data }) => data, () => undefined)
    record.data = now ?? record.data
    return Boolean(now)
  }

  /**
   * Whether the server would place the order as the user sees it now. If not, the page shows what has changed, and he has been told:
   * he must confirm it himself.
   */
  async function isUpToDate(): Promise<boolean> {
    const confirmed = () =>
      record.data && [contentOf(requests.goodsOf(record.data)), ...choices.map(choice => record.data?.[choice])].join()
    const known = confirmed()
    const amount = () => record.data && requests.amountOf(record.data)
    const isSame = await untilBack(() => stillCosts(amount, askAgain, {
      notice: '结算金额发生变化，已重新计算',
      isWanted: () => !isClosed(),
    })).catch(() => false)
    if (!isSame)
      return false
    if (confirmed() === known)
      return true
    void $_msg('结算信息发生变化，请确认后重新提交')
    return false
  }

  return { record, changing, change, chooseWay, isUpToDate }
}
