import type { OtherCompanyBuyersInfo } from '@/records/registration'
import { shallowRef } from 'vue'
import { getOtherCompanyBuyersInfo } from '@/api/registration'
import { latestWins } from '@/core/lists/latest-wins'
import { dialog } from '@/platform/dialog'

interface Options {
  /** Names the organisation, where it is not the user's present one. */
  mOrgId?: string
  /** The form takes over what another organisation knows of the customer. */
  take: (customer: OtherCompanyBuyersInfo) => void
  /** The customer turns out to be another one: the form gives up what it took over. */
  release: () => void
}

/**
 * Whether a new customer is known by his name: here, where he cannot be opened twice, or in another organisation,
 * whose data and licences he brings along.
 */
export function useSameCustomer({ mOrgId, take, release }: Options) {
  /** As the other organisation knows him. */
  const customer = shallowRef<OtherCompanyBuyersInfo>()
  const ask = latestWins(getOtherCompanyBuyersInfo)
  let turn = 0

  function drop() {
    if (!customer.value)
      return
    customer.value = undefined
    release()
  }

  return {
    customer,

    /** The name has changed: answers on their way are about somebody else, and so is what was taken over. */
    forget() {
      turn += 1
      drop()
    },

    /** True when he is a customer here already, which the user is told. Rejects when the server could not say. */
    async lookUp(buyersName: string): Promise<boolean> {
      const mine = ++turn
      const answer = await ask({ buyersName, mOrgId })
      if (!answer || mine !== turn)
        return false
      const found = answer.data
      if (found?.isExist === 'Y') {
        await dialog({ title: '提示', content: `"${buyersName}"在当前公司已开户建档，请勿重复提交。`, confirmText: '重新填写企业名称', showCancel: false })
        return true
      }
      drop()
      if (found?.buyersId) {
        customer.value = found
        take(found)
      }
      return false
    },
  }
}

export type SameCustomer = ReturnType<typeof useSameCustomer>
