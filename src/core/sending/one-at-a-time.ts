import { ref } from 'vue'

/** Gives the step back as one that does nothing while it still runs: a second tap is no second attempt. */
export function oneAtATime<Input extends unknown[]>(step: (...input: Input) => Promise<unknown>) {
  const isRunning = ref(false)

  async function run(...input: Input): Promise<void> {
    if (isRunning.value)
      return
    isRunning.value = true
    await step(...input).finally(() => { isRunning.value = false })
  }

  return Object.assign(run, { isRunning: () => isRunning.value })
}
