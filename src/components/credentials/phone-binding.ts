/*
 * Binds a mobile number to the signed-in user's account, and offers a small form that does so. The
 * form checks the number, passes it to the binding function and moves on only when an answer has
 * come back. The sending itself goes through sendOnce, which is given a way to look up whether the
 * number is already bound.
 */
import { ref } from 'vue'
import { bindMobile, userInfo } from '@/api/people/user'
import { refreshUser } from '@/components/user/user-data'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { useSendOnce } from '@/core/sending/send-once'
import { store } from '@/core/store'
import { isMobile } from '@/core/util/checks'
import { $_msg } from '@/core/util/toast'

/** Returns a function that binds a mobile number to the user's own account and gives the server's message. */
export function useBindMobile() {
  const sendOnce = useSendOnce()

  async function findBound(loginMobileId: string) {
    const answer = await userInfo()
    return answer.data?.loginMobileId === loginMobileId ? answer : undefined
  }

  return async (loginMobileId: string, before: () => Promise<unknown> = () => Promise.resolve()) => {
    const binding = { userId: store.userInfo?.userId ?? '', loginMobileId }
    // The preliminary step is part of what is sent: when it rejects, bindMobile is not called.
    const { answer } = await sendOnce(() => before().then(() => bindMobile(binding)), { look: () => findBound(loginMobileId) })
    // The user data is refreshed in the background; a failure there neither delays nor spoils the
    // binding's answer.
    if (answer)
      void refreshUser().catch(() => {})
    return answer
  }
}

/** The form that asks for nothing but the new number. */
export function useNewPhone(then: () => unknown) {
  const phone = ref('')
  const bindMobile = useBindMobile()

  const bind = oneAtATime(async () => {
    if (!phone.value)
      return void $_msg('请输入手机号')
    if (!isMobile(phone.value))
      return void $_msg('手机号不正确')
    const answer = await bindMobile(phone.value)
    // Without an answer the form stays as it is, and the follow-up step does not run.
    if (!answer)
      return
    await $_msg(answer.msg)
    then()
  })

  return { phone, bind }
}
