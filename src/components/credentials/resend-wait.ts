import { useIntervalFn } from '@vueuse/core'
import { reactive } from 'vue'

export interface WaitStyle {
  text?: (seconds: number) => string
  /** The number of seconds that is shown last. */
  last?: number
}

/** The wait before another code may be sent, as the code button shows it. */
export function useResendWait({ text = seconds => `重新获取${seconds}s`, last = 1 }: WaitStyle = {}) {
  let seconds = 0
  const { isActive, resume, pause } = useIntervalFn(() => {
    seconds -= 1
    countdown.text = seconds < last ? '重新获取' : text(seconds)
    if (seconds < last)
      pause()
  }, 1000, { immediate: false })
  const countdown = reactive({ text: '获取验证码', isRunning: isActive })

  function countDown() {
    seconds = 60
    countdown.text = text(seconds)
    resume()
  }

  return { countdown, countDown }
}
