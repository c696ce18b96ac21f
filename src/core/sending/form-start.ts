import type { Page } from '../navigation'
import type { UnsentForms } from '../storage'
import { nextTick, shallowReactive } from 'vue'
import { usePage } from '../navigation'
import { askBriefly } from './lost-answer'
import { forgetUnfinished, unfinished } from './unsent-form'
import { aboutCustomer, forgetTry, formerTry } from './tries'
import { $_msg } from '../util/toast'

interface Wishes<Form> {
  /** The customer's name in a kept form, empty while it has none. Undefined when the form can't be continued on this page. */
  nameOf: (form: Form) => string | undefined
  /** Asks the server whether it has the customer already. */
  hasArrived: (buyersNm: string) => Promise<boolean>
}

/**
 * Asks the user whether he goes on with the form that he left, true, or begins a new one, false. Undefined when he leaves the
 * page: the form is there again the next time.
 */
export async function askToGoOn(page: Page, question: string, { on = '继续填写', anew = '填写新客户' } = {}): Promise<boolean | undefined> {
  await nextTick() // while a page is set up, it has no window yet for a question
  const choice = await page.pickAction([on, anew], `${question}${anew}将清除已填写的内容。`)
  if (choice === undefined)
    page.leave()
  return choice === undefined ? undefined : choice === 0
}

/**
 * Decides how a long form begins: `isMade` says that the page can show it, `kept` what it begins with. When the phone has kept
 * one (`unsent-form.ts`), the user is asked first whether he goes on with it. If it simply opened, he might take it for a new one,
 * and send one customer's papers for the next.
 */
export function useFormStart<Name extends keyof UnsentForms>(name: Name, { nameOf, hasArrived }: Wishes<UnsentForms[Name]>) {
  const page = usePage()
  const start = shallowReactive<{ isMade: boolean, kept?: UnsentForms[Name] }>({ isMade: false })
  const begin = (kept?: UnsentForms[Name]) => { Object.assign(start, { isMade: true, kept }) }

  async function decide(): Promise<void> {
    const kept = unfinished(name)
    const buyersNm = kept && nameOf(kept)
    if (buyersNm === undefined)
      return begin()
    const about = aboutCustomer(name, buyersNm)
    // It may have been sent, and the app ended before the answer came. Undefined: the server can't be asked now.
    const isDone = formerTry(about) !== undefined
      && await page.whileLoading(askBriefly(page, () => hasArrived(buyersNm))).catch(() => undefined)
    const isUnclear = isDone === undefined
    const goesOn = !isDone && await (isUnclear
      ? askToGoOn(page, `上次为${buyersNm}提交的资料可能已经成功，现在无法确认。`, { on: '重新确认' })
      : askToGoOn(page, `上次${buyersNm && `为${buyersNm}`}填写的资料尚未提交。`))
    if (goesOn === undefined || page.isClosed())
      return
    // On a page that was opened over this one, the user may have filled in a newer one.
    const isOutdated = JSON.stringify(unfinished(name)) !== JSON.stringify(kept)
    if (isOutdated || (isUnclear && goesOn))
      return decide()
    if (goesOn)
      return begin(kept)
    forgetUnfinished(name)
    if (isDone) {
      forgetTry(about)
      void $_msg(`${buyersNm}已提交开户，草稿已清除`, 3000)
    }
    begin()
  }
  void decide()

  return start
}
