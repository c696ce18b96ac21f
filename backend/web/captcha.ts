import { readFile } from 'node:fs/promises'
import { ok } from '../answer.ts'
import { family } from '../caller.ts'

/** The human verification: a browser script, and the tickets that prove it was passed. */
export const captcha = family()

captcha.get('/verify.js', async c =>
  c.body(await readFile(new URL('./captcha/verify.js', import.meta.url), 'utf8'), 200, { 'content-type': 'text/javascript; charset=utf-8' }))

captcha.post('/ticket', c => ok(c.get('world').door.issueTicket()))
