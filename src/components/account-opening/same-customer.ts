import type { OtherCompanyBuyersInfo } from '@/records/customers/registration'
import { reactive, shallowRef } from 'vue'
import { getOtherCompanyBuyersInfo } from '@/api/customers/registration'
import { latestWins } from '@/core/lists/latest-wins'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'

interface Options {
  /** A customer who is opened already is not looked up by his own name. */
  ownName?: string
  /** Names the organisation, where it is not the user's present one. */
  mOrgId?: string
  /** Whose data the form holds, also when it has come back with them. */
  takenId: () => string | null
  /** The form's fields as they stand. */
  entered: () => object
  /** The form takes over what another organisation knows of the customer. */
  take: (customer: OtherCompanyBuyersInfo) => void
  /** The customer turns out to be another one: the form gives up what it took over. */
  release: () => void
  /** The step that clears the papers which may be this customer's; nothing where there are none. */
  papersOf: (buyersName: string) => (() => void) | undefined
}

export const tellOfTaken = () => void $_msg('已带出该客户在其他机构的资料，请核对')

const losesText = (before: object, after: object) => Object.entries(before)
  .some(([name, text]) => text && typeof text === 'string' && text !== after[name as keyof typeof after])

/**
 * Whether a new customer is known by his name: here, where he cannot be opened twice, or in another organisation,
 * whose data and licences he brings along.
 */
export function useSameCustomer({ ownName, mOrgId, takenId, entered, take, release, papersOf }: Options) {
  const { dialog } = usePage()
  /** As the other organisation knows him. */
  const found = shallowRef<OtherCompanyBuyersInfo>()
  const ask = latestWins(getOtherCompanyBuyersInfo)
  let turn = 0

  function drop() {
    if (!found.value && !takenId())
      return
    found.value = undefined
    release()
  }

  /**
   * Nothing that was photographed for one customer may be filed for the next. Whether the next name is another customer's,
   * or the former one was misread, only the user knows: true when he clears the papers.
   */
  async function partFrom(former: string): Promise<boolean> {
    const clear = papersOf(former)
    const content = `已上传的证件如属于“${former}”，请清除后再填写其他客户。`
    if (!clear || !await dialog({ title: '提示', content, cancelText: '保留', confirmText: '清除' }))
      return false
    clear()
    return true
  }

  return reactive({
    found,
    partFrom,

    /** The name has changed: answers on their way are about somebody else, and so is what was taken over. */
    forget() {
      turn += 1
      drop()
    },

    /** The user is busy with something else: an answer on its way is not wanted. */
    ignoreAnswer() { turn += 1 },

    /**
     * True when he is a customer here already, which the user is told; nothing when nobody wants to know any more.
     * Rejects when the server could not say.
     * The form changes only if `mayChange` agrees.
     */
    async lookUp(buyersName: string, mayChange?: () => Promise<boolean>): Promise<boolean | undefined> {
      const mine = ++turn
      if (buyersName === ownName)
        return false
      const answer = await ask({ buyersName, mOrgId })
      if (!answer || mine !== turn)
        return undefined
      const { data } = answer
      if (data?.isExist === 'Y') {
        await dialog({ title: '提示', content: `"${buyersName}"在当前公司已开户建档，请勿重复提交。`, confirmText: '重新填写企业名称', showCancel: false })
        await partFrom(buyersName)
        return true
      }
      if (mayChange && (!await mayChange() || mine !== turn))
        return false
      if (data?.buyersId && data.buyersId === takenId()) {
        found.value = data
        return false
      }
      const before = entered()
      drop()
      if (data?.buyersId) {
        found.value = data
        take(data)
        // The answer may come while the user writes.
        if (losesText(before, entered()))
          tellOfTaken()
      }
      return false
    },
  })
}

export type SameCustomer = ReturnType<typeof useSameCustomer>
