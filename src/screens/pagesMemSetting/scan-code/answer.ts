import type { ResponseBody } from '@/records/app/page'
import { readonly, ref } from 'vue'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'

interface Answer {
  request: () => Promise<ResponseBody>
  /** Told after the success; without it what the server says. */
  success?: string
  /** Keeps taps from the page until it leaves. */
  mask?: boolean
  then: () => unknown
}

/** The page's one answer to the screen that showed the code: it can be given again only after a failure. */
export function useAnswer() {
  const page = usePage()
  const sendOnce = useSendOnce()
  const btnClick = ref(false)

  async function send({ request, success, mask, then }: Answer) {
    if (btnClick.value)
      return
    btnClick.value = true
    const { answer } = await sendOnce(request)
    if (answer) {
      void $_msg(success ?? answer.msg, 2000, mask)
      page.after(1500, then)
    }
    else {
      btnClick.value = false
    }
  }

  return { send, btnClick: readonly(btnClick) }
}
