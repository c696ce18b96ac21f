import { dialog } from '@/platform/dialogs/dialog'
import { pageStack } from '@/platform/pages'
import { loginRoute } from './clear'
import { $isLogin } from './keys'

let isAsking = false

/** True when the user is signed in and the step may go on; otherwise he is asked to sign in first. */
export async function disLoginMsg(): Promise<boolean> {
  if ($isLogin())
    return true
  if (isAsking)
    return false
  isAsking = true
  const confirmed = await dialog({ title: '提示', content: '您还没有登录，立即登录？' })
  isAsking = false
  if (confirmed)
    void pageStack.open(loginRoute)
  return false
}
