import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import type { Salesman } from '../../world/people/people.ts'
import { randomUUID } from 'node:crypto'
import { getCookie, setCookie } from 'hono/cookie'
import { createMiddleware } from 'hono/factory'
import { refuse } from '../../answer.ts'
import { subject } from '../../world/subject.ts'

/** The approval service knows salesmen by their employee numbers, and who asks by a cookie of its own. */
const sessions = subject(() => new Map<string, string>())
const cookie = 'approval-session'

/** What everybody signs in with; the app sends the same. */
const password = process.env.VITE_APPROVAL_PASSWORD ?? 'standinx1'

export const success = (data: unknown = null) => Response.json({ status: '200', message: '', msg: '', data })

export function signIn(c: Context<Env>, userName: string, secret: string) {
  const world = c.get('world')
  const salesman = world.salesmen.find(salesman => salesman.erpCode === userName && !salesman.manufacturer)
  if (!salesman || secret !== password) refuse('401', '审批系统登录失败，请确认您的工号')
  const session = randomUUID()
  world.of(sessions).set(session, salesman.erpCode)
  setCookie(c, cookie, session, { httpOnly: true, path: '/bpm', sameSite: 'Lax' })
}

/** Who is signed in. */
export function approvalCaller(c: Context<Env>): Salesman {
  const world = c.get('world')
  const userName = world.of(sessions).get(getCookie(c, cookie) ?? '')
  return world.salesmen.find(salesman => salesman.erpCode === userName) ?? refuse('401', '审批系统登录已失效，请重新进入')
}

/** Nobody asks in another one's name. */
export const onlyOneself = createMiddleware<Env>(async (c, next) => {
  if (!c.req.path.endsWith('/authentication/form')) {
    const caller = approvalCaller(c)
    const body: unknown = c.req.header('content-type')?.includes('json') ? await c.req.json().catch(() => ({})) : {}
    const userId = body && typeof body === 'object' && 'userId' in body ? body.userId : undefined
    if (userId && userId !== caller.erpCode) refuse('403', '不能以他人身份操作')
  }
  await next()
})
