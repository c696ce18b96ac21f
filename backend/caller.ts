import type { Context } from 'hono'
import type { Customer } from './world/customers/customers.ts'
import type { Session } from './world/people/doorkeeper.ts'
import type { Account, Salesman } from './world/people/people.ts'
import type { World } from './world/world.ts'
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { salesmanMemberTypes } from '../src/records/people/user.ts'
import { refuse } from './answer.ts'
import { customersOf, obstacle } from './world/customers/customers.ts'
import { barrier } from './world/people/standing.ts'

export interface Env {
  Variables: { world: World, caller?: Caller }
}

/** Who is asking. Rights, organisation and served customer come from here, never from ids in the request. */
export interface Caller {
  account: Account
  session: Session
}

/** One family of endpoints. */
export const family = () => new Hono<Env>()

/** Paths that work without a session although they do not hold "front". */
const openPaths = [
  '/smsQueue/appSaveSmsQueue',
  '/smsQueue/saveSmsQueue',
  '/app/product/pageIndexProduct',
  '/supplier/querySupplierByPage',
  '/pageTabProduct/listPageTabProduct',
]

/** What an account may ask for that is no salesman's: enough for the app to see that and refuse it. */
const anybodysPaths = ['/lht/user/getFrontUserInfoVo', '/app/member/user/userInfo']

/** What the cloud-procurement zone asks outside its own families. */
const zonePaths = [
  '/paramInf/findByParamNm',
  '/user/front/findOrgSortAndStock',
  '/lht/order/getOrderPageCount',
  '/lht/websiteMsg/countLcMsgNum',
  '/lht/websiteMsg/pageLcMsgs',
  '/lht/websiteMsg/lcMsgIsRead',
]

/** How others ask for an account of the zone's web pages. */
const zoneDoors = ['commitApplication', 'scanLcQrCodeImg', 'lhtScanBindAuth'].map(name => `/lcWeb/transferUserRel/${name}`)

/** The zone is for those who are admitted to it, "front" or not. */
const isInZone = (path: string) => zonePaths.includes(path) || (/^\/lc(?:Web)?\//.test(path) && !zoneDoors.includes(path))

export const recogniseCaller = createMiddleware<Env>(async (c, next) => {
  const world = c.get('world')
  const token = c.req.header('x-access-token-header') ?? ''
  const session = world.door.sessions.get(token)
  const account = session && world.accounts.find(account => account.loginId === session.loginId)
  if (account && barrier(world, account)) world.door.sessions.delete(token)
  else if (session && account) c.set('caller', { session, account })

  const path = c.req.path.replace('/businessServiceKvrn', '')
  if (!path.includes('front') && !openPaths.includes(path)) {
    const { account } = caller(c)
    const sells = salesmanMemberTypes.some(type => type === account.memberType)
    if (!sells && !anybodysPaths.includes(path)) refuse('403', '请使用业务员身份登录')
  }
  if (isInZone(path) && !caller(c).account.isVisitLc) refuse('403', '您没有进入蓝仓的权限')
  await next()
})

export const caller = (c: Context<Env>): Caller => c.get('caller') ?? refuse('401', '登录已失效，请重新登录')

export const callingSalesman = (c: Context<Env>): Salesman | undefined =>
  c.get('world').salesmen.find(salesman => salesman.salesmanId === caller(c).account.salesmanId)

/** The customers that the signed-in salesman may serve. */
export function ownCustomers(c: Context<Env>) {
  const { account, session } = caller(c)
  return customersOf(c.get('world'), session.orgId, account.salesmanId)
}

/** The first of them that fits. */
export const ownCustomer = (c: Context<Env>, fits: (customer: Customer) => boolean): Customer =>
  ownCustomers(c).find(fits) ?? refuse('1', '您没有服务该客户的权限')

/** The one of them whom the question is about. */
export const customerOf = (c: Context<Env>, buyersId = c.req.query('buyersId')) =>
  ownCustomer(c, customer => customer.buyersId === buyersId)

/** The orders that the signed-in salesman has taken in the session's organisation. */
export function ownOrders(c: Context<Env>) {
  const { account, session } = caller(c)
  return [...c.get('world').orders.values()].filter(order => order.salesmanId === account.salesmanId && order.orgId === session.orgId)
}

/** The customer that the session serves. One who can no longer be served is given up, and the app is told to forget him. */
export function servedCustomer(c: Context<Env>) {
  const session = c.get('caller')?.session
  const customer = c.get('world').customers.get(session?.buyersId ?? '')
  const reason = customer && obstacle(customer)
  if (!session || !reason) return customer
  session.buyersId = undefined
  refuse('9', reason)
}

/**
 * The organisation that a question is about. Some of these paths are open to everybody, but only an employee of the
 * organisation learns of its customers.
 */
export function organisationAsked(c: Context<Env>, orgId = '') {
  const { account, session } = caller(c)
  if (orgId && !account.orgIds.includes(orgId)) refuse('1', '您不属于该商家')
  return orgId || session.orgId
}

/** The body as the app sends it; every field may be missing. */
export async function bodyOf<T>(c: Context<Env>): Promise<Partial<T>> {
  const body: unknown = await c.req.json().catch(() => ({}))
  return body && typeof body === 'object' ? body as Partial<T> : {}
}
