import { dialog } from '@/platform/dialog'
import { pageStack } from '@/platform/pages'
import { $navigateTo } from '../navigation'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { $isLogin } from './keys'

let question: Promise<boolean> | undefined

/** The question that is on the screen now, if one is: what else wants the salesman's attention waits for its end. */
export const openCustomerQuestion = () => question

/**
 * True when a customer is being served. Otherwise the salesman is asked to choose one, and the answer comes when the
 * customer page has closed: what he wanted to do goes on from there. False when he has chosen none.
 */
export async function askForCustomer(): Promise<boolean> {
  if (store.selectCustomer)
    return true
  if (!$isLogin())
    return false
  question ??= ask().finally(() => { question = undefined })
  if (await question)
    await new Promise<unknown>(closed => pageStack.top.value?.on('unload', closed))
  return Boolean(store.selectCustomer)
}

/** True when the customer page has opened. */
async function ask(): Promise<boolean> {
  if (await dialog({ title: '提示', content: '请选择您要服务的客户' }))
    return Boolean(await $navigateTo({ url: '/pagesSalesman/salesman/customer/selectCustomer?type=choose' }))
  void $_msg('未选择客户')
  return false
}
