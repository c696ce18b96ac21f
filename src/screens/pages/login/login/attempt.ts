/** Gives the step back as one that does nothing while it still runs: a second tap is no second attempt. */
export function oneAtATime(step: () => Promise<void>): () => Promise<void> {
  let isRunning = false
  return async () => {
    if (isRunning)
      return
    isRunning = true
    await step().finally(() => { isRunning = false })
  }
}

/** What the request client leaves to the login page to tell. */
export const expiredAccount = '您的账号已超过服务期限，请联系管理员'
const untold = [expiredAccount, '请使用业务员身份登录']

/** Why a login has failed, unless the user knows already. */
export function untoldReason(failure: unknown): string | undefined {
  const { data } = failure as { data?: { msg?: string } }
  return untold.find(reason => reason === data?.msg)
}
