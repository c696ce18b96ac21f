import { dialog } from '@/platform/dialogs/dialog'
import { pageStack } from '@/platform/pages'
import { $navigateTo } from '../navigation'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { $isLogin } from '../session/keys'

/** Where the customer is chosen. Nothing when it could not open. */
type Choice = { closed: Promise<unknown> } | undefined

let question: Promise<Choice> | undefined

/** The question that is on the screen now, if one is: what else wants the salesman's attention waits for its end. */
export const openCustomerQuestion = () => question

/**
 * True when a customer is being served. Otherwise the salesman is asked to choose one, and the answer comes when the
 * customer page, or what the caller opens in its place, has closed: what he wanted to do goes on from there. False when
 * he has chosen none.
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
  // What he wants to do on another page, such as one from a tapped message, must not wait for an answer on this one.
  if (await dialog({ title: '提示', content: '请选择您要服务的客户', endsWhenCovered: true }))
    return open()
  if (page === pageStack.top.value)
    void $_msg('未选择客户')
}

async function openPage(): Promise<Choice> {
  if (await $navigateTo({ url: '/pagesSalesman/salesman/customer/selectCustomer?type=choose' }))
    return { closed: new Promise(done => pageStack.top.value?.on('unload', done)) }
}
