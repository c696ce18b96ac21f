/*
 * Shows and changes a world's settings in place: a field left out keeps its value, and update is
 * merged key by key.
 */
import { ok } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'

export const settings = family()

settings.get('/settings', c => ok(c.get('world').settings))

settings.post('/settings', async (c) => {
  const current = c.get('world').settings
  const { acceptCaptchaFallback = current.acceptCaptchaFallback, update = {} } = await bodyOf<typeof current>(c)
  current.acceptCaptchaFallback = acceptCaptchaFallback
  Object.assign(current.update, update)
  return ok(current)
})
