import type { Toast } from '@/platform/dialogs/toast'
import { shownToast, toast } from '@/platform/dialogs/toast'

const usualDuration = 1500

/** Shows nothing for an empty title. Resolves when the page may go on, which is before a toast of the usual duration has gone. */
export function $_msg(title?: string | null, duration = usualDuration, mask = false, icon?: Toast['icon']): Promise<void> {
  if (!title)
    return Promise.resolve()
  toast({ title, duration, mask, icon })
  return new Promise(resolve => setTimeout(resolve, duration === usualDuration ? 800 : duration))
}

/** Says it only where nothing else is being said, which then is the better reason. */
export const mention = (title?: string) => shownToast.value ? undefined : $_msg(title)

/** Says it below what is still being said, which the user may not have read yet: then there is time for both. */
export function sayBelow(news?: string) {
  const lines = [shownToast.value?.title, news].filter(Boolean).join('\n').split('\n')
  const text = [...new Set(lines)].join('\n')
  return news ? $_msg(text, text === news ? undefined : 3000) : undefined
}
