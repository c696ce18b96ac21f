import { onScopeDispose, reactive } from 'vue'

/** The wait before another code may be sent, as the code button shows it. */
export function useCountdown() {
  const countdown = reactive({ text: '获取验证码', isRunning: false })
  let timer: ReturnType<typeof setInterval>

  function stop() {
    clearInterval(timer)
    countdown.isRunning = false
  }

  function countDown() {
    stop()
    countdown.isRunning = true
    let seconds = 60
    timer = setInterval(() => {
      seconds -= 1
      countdown.text = seconds < 0 ? '重新获取' : `重新获取${seconds}s`
      if (seconds < 0)
        stop()
    }, 1000)
  }

  onScopeDispose(stop)
  return { countdown, countDown, stop }
}
