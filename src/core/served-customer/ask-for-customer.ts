import { dialog } from '@/platform/dialogs/dialog'
import { pageStack } from '@/platform/pages'
import { $navigateTo } from '../navigation'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { $isLogin } from '../session/keys'

/** The page or panel on which the customer is chosen. Undefined when it has not opened. */
type Choice = { closed: Promise<unknown> } | undefined

let question: Promise<Choice> | undefined

/** The question that is on the screen now, if there is one. Other notices wait until it has been answered. */
export const openCustomerQuestion = () => question

/**
 * Goes before a step that needs a served customer. True at once when there is one. Otherwise the salesman is asked to choose
 * one on the page of customers, or on what the caller opens in its place, and the answer comes when that has closed: false
 * when he has chosen nobody.
 */
export async function askForCustomer(open: () => Choice | Promise<Choice> = openPage): Promise<boolean> {
  if (store.selectCustomer)
    return true
  if (!$isLogin())
    return false
  question ??= ask(open).finally(() => { question = undefined })
  await (await question)?.closed
  return Boolean(store.selectCustomer)
}

async function ask(open: () => Choice | Promise<Choice>): Promise<Choice> {
  const page = pageStack.top.value
  // A page that opens over this one, such as from a tapped message, ends the question: there he can be asked anew.
  if (await dialog({ title: '提示', content: '请选择您要服务的客户', endsWhenCovered: true }))
    return open()
  if (page === pageStack.top.value)
    void $_msg('未选择客户')
}

async function openPage(): Promise<Choice> {
  if (await $navigateTo({ url: '/pagesSalesman/salesman/customer/selectCustomer?type=choose' }))
    return { closed: new Promise(done => pageStack.top.value?.on('unload', done)) }
}
