import { dialog } from '@/platform/dialog'
import { $navigateTo } from '../navigation'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { $isLogin } from './keys'

let question: Promise<boolean> | undefined

/** The question that is on the screen now, if one is: what else wants the salesman's attention waits for its end. */
export const openCustomerQuestion = () => question

/**
 * True when a customer is being served. Otherwise the salesman is asked to choose one, and the customer page opens if he
 * agrees; the answer is then false, since he has not chosen yet.
 */
export async function askForCustomer(): Promise<boolean> {
  if (store.selectCustomer)
    return true
  if (!$isLogin())
    return false
  question ??= ask().finally(() => { question = undefined })
  return question
}

async function ask(): Promise<boolean> {
  if (await dialog({ title: '提示', content: '请选择您要服务的客户' }))
    await $navigateTo({ url: '/pagesSalesman/salesman/customer/selectCustomer?type=choose' })
  else
    void $_msg('未选择客户')
  return false
}
