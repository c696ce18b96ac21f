import type { SplitPart } from './SplitQuestion.vue'
import type { SubmissionPage } from './submission-page'
import type { BuyersCreditInfo } from '@/records/customers/credit'
import type { OrderSaveVo } from '@/records/cart/settlement'
import type { CheckSettlementResult, SettlementBlock } from '@/records/cart/settlement-check'
import { useThrottleFn } from '@vueuse/core'
import { expiredAddress, hasApprovedAddress, isAddressValid, unapprovedAddress } from '@/components/settlement/address-state'
import { tellBlockedGoods } from '@/components/settlement/blocked-goods'
import { checkOrder } from '@/components/settlement/order-check'
import { shortfall } from '@/components/settlement/shortfall'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { useUntilBack } from '@/core/sending/until-back'
import { customerKey } from '@/core/request/for-whom'
import { inTurn } from '@/core/request/in-flight'
import { hasRole } from '@/core/session/role'
import { $_msg } from '@/core/util/toast'
import { creditDoubt } from './credit-doubt'
import CreditQuestion from './CreditQuestion.vue'
import { useOrderSaving } from './saving'
import ShortageQuestion from './ShortageQuestion.vue'
import SplitQuestion from './SplitQuestion.vue'

const blockOrder: SettlementBlock[] = ['SKU_LIMIT', 'ACTIVE_STOCK', 'SPECIAL_PRODUCT', 'NOT_PROXY_SCOPE']

interface Customer {
  /** Resolves when everything is there that is loaded by itself and either belongs to the order or speaks against it. */
  whenKnown: () => Promise<unknown>
  credit: () => BuyersCreditInfo | undefined
  /** Gives what is known then. */
  askCredit: () => Promise<BuyersCreditInfo | undefined>
  tellMissingLicences: (names: string) => void
}

/** The way from the button to the saved order. Whatever stops it says why, and changes nothing. */
export function useOrderSubmission({ settlement, wishes }: Pick<SubmissionPage, 'settlement' | 'wishes'>, customer: Customer) {
  const page = usePage()
  const untilBack = useUntilBack('订单未提交')
  const save = useOrderSaving({ settlement, wishes }, customer.tellMissingLicences)

  async function hasPaymentWay(): Promise<boolean> {
    const { paymentWayList, paymentWayCode } = settlement.record.data!
    if (!paymentWayList?.length) {
      if (await page.dialog({ title: '提示', content: '客户无可用支付方式,请联系管理员配置', confirmText: '刷新', showCancel: false }))
        await page.behindMask(settlement.record.refresh())
      return false
    }
    if (!paymentWayCode)
      void $_msg('请选择支付方式')
    return Boolean(paymentWayCode)
  }

  function hasAddress(): boolean {
    const data = settlement.record.data!
    const obstacle = !hasApprovedAddress(data) ? unapprovedAddress : !isAddressValid(data) ? expiredAddress : ''
    void $_msg(obstacle)
    return !obstacle
  }

  async function checkGoods(): Promise<CheckSettlementResult | undefined> {
    // First: what the goods come to in the check depends on it.
    await untilBack(() => inTurn(settlement.tellCarrier))
    const check = await untilBack(() => checkOrder(customer.tellMissingLicences, settlement.cart))
    if (!check)
      return void settlement.record.refresh() // another phone may have ordered what it shows
    if (check.isCheckSettlement === 'Y')
      return check
    await tellBlockedGoods(page, check, {
      order: blockOrder,
      specialText: '订单中的特殊商品只能通过线下结算方式购买，请重新确认商品后提交。',
      remedy: () => ({
        text: '返回购物车',
        async act() {
          page.back()
          return true
        },
      }),
    })
  }

  /** Whether an order may wait for missing goods is asked only where goods are missing. */
  function mayWaitForGoods(): boolean {
    const { paymentWayCode } = settlement.record.data!
    return settlement.isOutOfStock.value === 'Y'
      && (paymentWayCode === 'PAY_DELIVERY' || paymentWayCode === 'CORPORATE_PAYMENT')
      && hasRole({ role: ['OutOfStockPart', 'OutOfStockAll'], page: 'lhtAppOrder' })
  }

  async function submit() {
    const { carrierMode, selfPickupIdentityCard } = settlement.carrier.value
    if (carrierMode === 'SELF_PICKUP' && !selfPickupIdentityCard)
      return $_msg('请选择自提委托书')
    if (!await hasPaymentWay())
      return
    const data = settlement.record.data!
    const buyer = customerKey.value
    const doubt = creditDoubt(data, customer.credit())
    if (doubt && !await page.askOverPage(CreditQuestion, { doubt, credit: customer.credit(), ask: customer.askCredit }))
      return
    if (!hasAddress())
      return
    const tooSmall = shortfall(data.calcFreightResult)
    if (tooSmall)
      return $_msg(tooSmall.toast)

    const check = await checkGoods()
    if (!check)
      return
    /** The salesman has said yes to this very order already. */
    let isConfirmed = Boolean(doubt)
    let isDirect = false
    /** Of the order, or of each of two. */
    let amounts = [data.originalTotalPrice]
    let outOfStockSubmitType: OrderSaveVo['outOfStockSubmitType']

    const parts = check.isSplitOrder === 'Y' ? check.normalAndSpecialMap : undefined
    if (parts) {
      const { NORMAL_ORDER: normal, SPECIAL_ORDER: special } = parts
      if (!await page.askOverPage(SplitQuestion, { normal, special, isOnline: data.paymentWayCode === 'CASH' } satisfies SplitPart))
        return
      isConfirmed = false
      amounts = [normal, special].flatMap(part => part?.itemList?.length ? [part.originalTotalPrice] : [])
    }
    else if (mayWaitForGoods()) {
      const choice = await page.askOverPage<'ALL' | 'PART' | 'NONE'>(ShortageQuestion, {})
      if (!choice)
        return
      isConfirmed = isDirect = true
      outOfStockSubmitType = choice === 'NONE' ? undefined : choice
    }

    if (data.isOfflineProduct === 'Y' && !isDirect) {
      const content = '本次订单中包含不可线上销售的特殊商品，只能通过线下销售。\n点击“直接下单”，提交到ERP进行开票。'
      if (!await page.dialog({ title: '提示', content, confirmText: '直接下单', cancelText: '返回购物车' }))
        return void page.back()
      isConfirmed = false
    }
    if (!isConfirmed && !await page.dialog({ title: '请确认提交的订单' }))
      return
    if (buyer === customerKey.value && await page.behindMask(settlement.isUpToDate()))
      await save({ amounts, outOfStockSubmitType })
  }

  return useThrottleFn(oneAtATime(async () => {
    // The order carries no payment way: a choice that is still on its way must have been answered.
    if (settlement.changing.value || !settlement.record.data)
      return
    // When the user has gone back, he has been told already.
    await untilBack(customer.whenKnown).then(submit).catch(() => {})
  }), 1500)
}
