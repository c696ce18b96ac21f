import type { Page } from '@/core/navigation'
import type { ResponseBody } from '@/records/app/page'
import { readonly, ref } from 'vue'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { $_msg } from '@/core/util/toast'

interface Answer {
  request: () => Promise<ResponseBody>
  /** Told after the success; without it what the server says. */
  success?: string
  /** Keeps taps from the page until it leaves. */
  mask?: boolean
  /** How it is called when no answer came. A scanned code is good once: though it has been done, another try would be refused. */
  deed?: string
  then: () => unknown
}

const tellDoubt = (page: Page, deed: string) => page.dialog({
  title: '提交结果未知',
  content: `网络中断，${deed}可能已经成功。请查看显示二维码的页面，如未成功，请重新扫码。`,
  confirmText: '知道了',
  showCancel: false,
})

/** The page's one answer to the screen that showed the code: it can be given again only after a failure. */
export function useAnswer() {
  const page = usePage()
  const sendOnce = useSendOnce()
  const btnClick = ref(false)

  async function send({ request, success, mask, deed, then }: Answer) {
    if (btnClick.value)
      return
    btnClick.value = true
    const { outcome, answer } = await sendOnce(request)
    if (answer) {
      void $_msg(success ?? answer.msg, 2000, mask)
      page.after(1500, then)
    }
    else if (deed && outcome === 'unknown') {
      await tellDoubt(page, deed)
      then()
    }
    else {
      btnClick.value = false
    }
  }

  return { send, btnClick: readonly(btnClick) }
}
