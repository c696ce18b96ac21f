import type { Try, UnsentForms } from '../storage'
import { keepUnfinished, unfinished } from './unsent-form'

/** What the user has sent under a name and has found no end, if anything has. The app may have been started anew since. */
export const formerTry = <Clue>(name: string) => unfinished('tries')?.[name] as Try<Clue> | undefined

/** Nothing is kept of what has found its end. */
export function keepTry(name: string, sent: Try | undefined) {
  if (!sent && !formerTry(name))
    return // most submissions keep nothing
  const { [name]: _, ...others } = unfinished('tries') ?? {}
  keepUnfinished('tries', sent ? { ...others, [name]: sent } : others)
}

/** The name under which a kept form is sent for a customer: who comes back to it learns whether that has arrived. */
export const aboutCustomer = (form: keyof UnsentForms, buyersNm: string) => `${form} ${buyersNm}`
