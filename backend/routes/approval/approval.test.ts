/*
 * Signs salesmen in to the approval service and follows one running credit application through two
 * consents. The helper posts the login form, keeps the session cookie and returns an ask function
 * for JSON calls. The test reads the account's limit before and after each consent, then tries a
 * colleague's call and a wrong password.
 */
import { expect, test } from 'vitest'
import { createApp } from '../../app.ts'

/** A client of the approval service, which keeps its cookie. */
async function signedIn(app: ReturnType<typeof createApp>, username: string, password = 'standinx1') {
  const login = await app.request('/bpm/mobile/api/authentication/form', {
    method: 'POST',
    headers: { cookie: 'world=approval' },
    body: new URLSearchParams({ username, password }),
  })
  // Only the name=value part before the first semicolon goes back; attributes such as Path belong
  // to the response alone.
  const cookie = `world=approval; ${login.headers.get('set-cookie')?.split(';')[0]}`
  const ask = async (path: string, body: object = {}) =>
    (await app.request(`/bpm/mobile/api${path}`, {
      method: 'POST',
      headers: { cookie, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })).json()
  return { login: await login.json(), ask }
}

test('the last approver\'s consent raises the credit, and nobody acts for another one', async () => {
  const app = createApp()
  const { ask } = await signedIn(app, 'MX0001')
  const [running] = (await ask('/mobileapprove/myapply/quick-query')).data.list
  const { data: { bizData } } = await ask('/mobileapprove/view', {
    instanceId: running.instanceId,
    sign: '0123456789abcdef0123456789abcdef',
  })
  const account = { company: '1001', clientCode: bizData.CLIENTCODE.value, creditAccountType: bizData.CREDITACCOUNTCODE.value, type: 3 }
  // Number makes before + 5000 a sum even if the figure comes as text.
  const limit = async () =>
    Number((await ask('/openApi/process/credit/grabData/getCDPCreditInfo', account)).data.RESPONSE.LIST[0].OFFICIALLIMIT)
  const approve = () =>
    app.request(`/operator/credit-applications/${running.instanceId}/approve`, { method: 'POST', headers: { cookie: 'world=approval' } })

  const before = await limit()
  // The first consent must leave the limit alone; the second one adds 5000.
  await approve()
  expect(await limit()).toBe(before)
  await approve()
  expect(await limit()).toBe(before + 5000)

  const colleague = await signedIn(app, 'MX0002')
  // The colleague's session belongs to MX0002 but the body names MX0001, so the call is refused.
  expect((await colleague.ask('/mobileapprove/withDrawInstance', { instanceId: running.instanceId, userId: 'MX0001' })).status).toBe('403')
  expect((await signedIn(app, 'MX0001', 'wrong')).login.status).toBe('401')
})
