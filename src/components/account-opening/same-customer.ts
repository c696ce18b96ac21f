import type { OtherCompanyBuyersInfo } from '@/records/customers/registration'
import type { Ref } from 'vue'
import { reactive, ref, shallowRef } from 'vue'
import { getOtherCompanyBuyersInfo } from '@/api/customers/registration'
import { latestWins } from '@/core/lists/latest-wins'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'

interface Options {
  /** The name with which the form has come back. */
  name: string
  /**
   * The customer for whom the papers were taken; empty while no name has been given since. A form that the phone keeps must
   * keep this, too: the app may end after a new name was typed and before the user has said whose the papers are.
   */
  papersOf?: Ref<string>
  /**
   * The customer has his account already. He is not looked up by his own name, and a new name does not make him another
   * customer.
   */
  isOpened?: boolean
  /** A promoter is not told of others' customers. */
  byPromoter?: boolean
  /** Names the organisation, where it is not the user's present one. */
  mOrgId?: string
  /** The id of the customer whose data was taken over into the form, also when the form was restored with it. */
  takenId: () => string | null
  /** The form's fields as they stand. */
  entered: () => object
  /** The form takes over what another organisation knows of the customer. */
  take: (customer: OtherCompanyBuyersInfo) => void
  /** Called when the name turns out to be another customer's: the form gives up what it took over. */
  release: () => void
  /** Called when the user does not say that he means somebody else: the form gets its old name back. */
  keepName: (name: string) => void
  /**
   * Returns a function that clears the papers which the form holds now, and what was typed beside them; nothing where there
   * are no papers. What was added after `before` belongs to the next customer and stays.
   */
  papers: () => ((before: object) => void) | undefined
}

/** Empties fields that belong together, unless one of them has been changed since. */
export function emptyUnchanged<Form extends object>(form: Form, before: Partial<Form>, ...groups: Partial<Form>[]) {
  for (const empty of groups) {
    if ((Object.keys(empty) as (keyof Form)[]).every(name => form[name] === before[name]))
      Object.assign(form, empty)
  }
}

export const tellOfTaken = () => void $_msg('已带出该客户在其他机构的资料，请核对')

const losesText = (before: object, after: object) => Object.entries(before)
  .some(([name, text]) => text && typeof text === 'string' && text !== after[name as keyof typeof after])

/**
 * Whether a new customer is known by his name: here, where he cannot be opened twice, or in another organisation,
 * whose data and licences he brings along.
 */
export function useSameCustomer(options: Options) {
  const { name, papersOf = ref(name), isOpened, byPromoter, mOrgId, takenId, entered, take, release, keepName, papers } = options
  const { dialog, pickAction } = usePage()
  /** As the other organisation knows him. */
  const found = shallowRef<OtherCompanyBuyersInfo>()
  const ask = latestWins(getOtherCompanyBuyersInfo)
  let turn = 0
  /** The form as it was when the name was changed. What has been added since belongs to the customer with the new name. */
  let before: object | undefined

  function drop() {
    if (!found.value && !takenId())
      return
    found.value = undefined
    release()
  }

  /**
   * Papers of one customer must not be filed for another. Only the user knows whether a new name means another customer or
   * corrects the old one, so he is asked. False when he has not said.
   */
  async function partFrom(former: string, since = before): Promise<boolean> {
    const clear = papers()
    if (isOpened || !clear)
      return true
    const choice = await pickAction(
      ['保留证件和资料', '清除证件和资料'],
      `已填写的资料和已上传的证件是为“${former}”准备的。\n如只是更正名称，请保留；如换成其他客户，请清除。`,
    )
    if (choice === 1)
      clear(since ?? entered())
    return choice !== undefined
  }

  /** Asks whose the papers are, if that is open. False when the user has not said; the form then gets its old name back. */
  async function settlePapers(buyersName: string, since = before): Promise<boolean> {
    const isSettled = papersOf.value === buyersName || await partFrom(papersOf.value, since)
    if (isSettled)
      papersOf.value = buyersName
    else
      keepName(papersOf.value)
    before = undefined
    return isSettled
  }

  /** The name has changed: answers that are still coming, and the data that was taken over, belong to somebody else. */
  function forget() {
    turn += 1
    drop()
    before ??= entered()
  }

  return reactive({
    found,
    forget,
    settlePapers,

    /** The form is empty again, for the next customer. */
    beginNext() {
      papersOf.value = ''
      forget()
    },

    /** The user is busy with something else: an answer on its way is not wanted. */
    ignoreAnswer() { turn += 1 },

    /**
     * True when he is a customer here already, which the user is told; nothing when nobody wants to know any more, or the
     * user has not said whose the papers are. Rejects when the server could not say.
     * The form changes only if `mayChange` agrees.
     */
    async lookUp(buyersName: string, mayChange?: () => Promise<boolean>): Promise<boolean | undefined> {
      const mine = ++turn
      if (isOpened && buyersName === name)
        return false
      papersOf.value ||= buyersName
      const since = buyersName === papersOf.value ? undefined : before ?? entered()
      // A photographed name may yet be given up.
      if (!mayChange || !since)
        before = since
      const answer = byPromoter ? { data: undefined } : await ask({ buyersName, mOrgId })
      if (!answer || mine !== turn)
        return undefined
      const { data } = answer
      if (data?.isExist === 'Y') {
        await dialog({ title: '提示', content: `"${buyersName}"在当前公司已开户建档，请勿重复提交。`, confirmText: '重新填写企业名称', showCancel: false })
        if (papersOf.value === buyersName && await partFrom(buyersName))
          papersOf.value = ''
        return true
      }
      if (mayChange && (!await mayChange() || mine !== turn))
        return false
      const isSame = data?.buyersId && data.buyersId === takenId()
      if (isSame)
        papersOf.value = buyersName
      if (!await settlePapers(buyersName, since) || mine !== turn)
        return undefined
      if (isSame) {
        found.value = data
        return false
      }
      const typed = entered()
      drop()
      if (data?.buyersId) {
        found.value = data
        take(data)
        // The answer may come while the user writes.
        if (losesText(typed, entered()))
          tellOfTaken()
      }
      return false
    },
  })
}

export type SameCustomer = ReturnType<typeof useSameCustomer>
