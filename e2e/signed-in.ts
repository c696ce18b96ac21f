import type { APIRequestContext } from '@playwright/test'
import type { PageResult } from '../src/records/app/page'
import type { SelectCustomer } from '../src/records/customers/customer'
import type { PermissionResource, UserInfo } from '../src/records/people/user'
import { md5, salted } from '../backend/passwords'

export const commonPassword = '123456'

const isPromoter = (memberType: string) => memberType.includes('NATURAL_PERSON')

/**
 * What the phone remembers of a user who has signed in, and of the customer with this number whom he has chosen since. The
 * server is told of that one by the app itself, as after every start.
 */
export async function rememberedSession(request: APIRequestContext, loginId: string, buyersNo?: string) {
  const send = async <Data>(path: string, data?: object, headers?: Record<string, string>) => {
    const answer = await request.fetch(path, { method: data ? 'POST' : 'GET', data, headers })
    const { data: told, msg } = await answer.json() as { data: Data, msg: string }
    if (!told)
      throw new Error(`${loginId}, ${path}: ${msg}`)
    return { told, token: answer.headers()['x-access-token-header'] ?? '' }
  }
  const { told: { ticket, randstr } } = await send<{ ticket: string, randstr: string }>('/captcha/ticket', {})
  const password2 = md5(commonPassword)
  const { token } = await send('/businessServiceKvrn/lht/user/front/login', { loginId, password: salted(password2), password2 }, {
    'x-validate-ticket': ticket,
    'x-random-str': randstr,
  })
  const ask = async <Data>(path: string, data?: object) =>
    (await send<Data>(`/businessServiceKvrn/${path}`, data, { 'x-access-token-header': token })).told

  const user = await ask<UserInfo>('lht/user/getFrontUserInfoVo')
  const { defaultOrg, memberDetailsVo: { memberType } } = user
  const remembered: Record<string, unknown> = {
    'x-access-token-header': token,
    'x-front-org-id-header': defaultOrg.orgId,
    'x-merchant-code-header': defaultOrg.merchantCode,
    'curOrgInfo': defaultOrg,
    'u-i': user,
    'u-t': memberType,
    'loginId': loginId,
  }
  if (!isPromoter(memberType))
    remembered.role = (await ask<PermissionResource[]>('lht/user/findResourceByLoginUser'))[0]?.children
  if (buyersNo) {
    const condition = { searchField: buyersNo }
    const { records: [customer] } = await ask<PageResult<SelectCustomer>>('lht/customer/pageSelectEttleAccount', { condition })
    remembered.selectCustomer = { ...customer, purchaseList: undefined } // the phone keeps nothing of his attorneys
  }
  return remembered
}
