/*
 * Answers the update check with the world's current update setting.
 */
import { ok } from '../../answer.ts'
import { family } from '../../caller.ts'

export const update = family()

update.get('/lht/front/checkUpdate', c => ok(c.get('world').settings.update))
