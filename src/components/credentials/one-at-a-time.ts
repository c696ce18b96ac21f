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
