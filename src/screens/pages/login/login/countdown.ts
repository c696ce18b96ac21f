import { useIntervalFn } from '@vueuse/core'
import { reactive } from 'vue'

/** The wait before another code may be sent, as the code button shows it. */
export function useCountdown() {
  let seconds = 0
  const { isActive, resume, pause } = useIntervalFn(() => {
    seconds -= 1
    countdown.text = seconds < 0 ? '重新获取' : `重新获取${seconds}s`
    if (seconds < 0)
      pause()
  }, 1000, { immediate: false })
  const countdown = reactive({ text: '获取验证码', isRunning: isActive })

  function countDown() {
    seconds = 60
    resume()
  }

  return { countdown, countDown, stop: pause }
}
