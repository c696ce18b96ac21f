import type { Try, UnsentForms } from '../storage'
import { keepUnfinished, unfinished } from './unsent-form'

/** What was sent under this name, if its outcome is still not known. The phone remembers it, also when the app is ended. */
export const formerTry = <Clue>(name: string) => unfinished('tries')?.[name] as Try<Clue> | undefined

export const keepTry = (name: string, sent: Try) => keepUnfinished('tries', { ...unfinished('tries'), [name]: sent })

/** Call this when the outcome is known. */
export function forgetTry(name: string) {
  if (!formerTry(name))
    return // most submissions keep nothing
  const { [name]: _, ...others } = unfinished('tries') ?? {}
  keepUnfinished('tries', others)
}

/** The name of the try when a form that the phone keeps is sent for a customer. `useFormStart` looks for it by the same name. */
export const aboutCustomer = (form: keyof UnsentForms, buyersNm: string) => `${form} ${buyersNm}`
