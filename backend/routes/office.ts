/*
 * Lets administrators and other web pages act on the world that the app sees: they announce tools,
 * make and read scan codes, and settle zone accounts. Each handler checks the name or id it is
 * given before it reads or changes anything.
 */
import type { ScanLoginInfo } from '../../src/records/scan-login.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { codeKinds, newCode } from '../world/scan-codes.ts'
import { isToolKey } from '../world/tools.ts'

/** More plain calls: what the wholesaler's administrators and its other web pages do. */
export const office = family()

office.post('/tools/:tool/announce', async (c) => {
  const value = c.req.param('tool')
  if (!isToolKey(value)) refuse('1', '没有这个工具')
  const { content = '全新上线，欢迎体验' } = await bodyOf<{ content: string }>(c)
  c.get('world').toolNews.push({ value, content, toldTo: new Set() })
  return ok()
})

office.post('/scan-codes', async (c) => {
  const { kind: asked = codeKinds[0] } = await bodyOf<{ kind: string }>(c)
  // An omitted kind has already become the first of `codeKinds`; an unknown one is refused with
  // the list of valid kinds.
  const kind = codeKinds.find(kind => kind === asked) ?? refuse('1', `可用类型：${codeKinds.join('、')}`)
  const { id } = newCode(c.get('world').scanCodes, kind)
  return ok({ id, text: `${kind}:${id}` })
})

office.get('/scan-codes/:id', c => ok(c.get('world').scanCodes.get(c.req.param('id')) ?? refuse('1', '没有这个二维码')))

const zoneStates: Record<string, ScanLoginInfo['openStatus']> = { approve: 'APPROVE_SUCCESS', refuse: 'APPROVE_FAILURE', freeze: 'FROZEN', delete: 'DELETED' }

// The pattern is built from the keys of `zoneStates`, so a verdict outside them does not match the
// route and the lookups below always find a state.
office.post(`/zone-accounts/:loginId/:verdict{${Object.keys(zoneStates).join('|')}}`, (c) => {
  const { loginId, verdict } = c.req.param()
  const { accounts, zoneAccounts } = c.get('world')
  if (!accounts.some(account => account.loginId === loginId)) refuse('1', '没有这个账号')
  zoneAccounts.set(loginId, zoneStates[verdict]!)
  return ok({ loginId, openStatus: zoneStates[verdict] })
})
