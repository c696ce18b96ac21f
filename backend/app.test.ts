/*
 * Checks the assembled app through requests: how an unknown path is answered, which host begins
 * picture addresses, and which responses a browser may cache. Most requests go through `phone`;
 * the cache test also calls `app.request` on the same app, so that it can read the raw status and
 * headers.
 */
import { expect, test } from 'vitest'
import { createApp } from './app.ts'
import { phone, prefix } from './phone.ts'

test('an endpoint that is not there names itself', async () => {
  const sales = await phone().session('sales')
  expect(await sales('/lht/nothing')).toMatchObject({ status: 404, msg: `没有这个接口：${prefix}/lht/nothing` })
})

test.each([
  [undefined, ''],
  ['http://localhost', ''],
  ['http://localhost:8080', 'http://localhost'],
  ['capacitor://localhost', 'http://localhost'],
])('the app at %s is given addresses that begin with "%s"', async (origin, host) => {
  const { send, logIn } = phone()
  // With no origin the spread adds nothing, so the header is left out rather than sent empty.
  const headers = { 'x-access-token-header': (await logIn('sales')).token, ...origin && { origin } }
  const { data } = await send(`${prefix}/app/userShare/getShareData`, {}, headers)
  const posters: string[] = data.shareImageUrl.split(',')
  expect(posters.length).toBeGreaterThan(1)
  // Comparing the misfits with an empty list makes a failure print the offending addresses.
  expect(posters.filter(poster => !poster.startsWith(`${host}/pictures/`))).toEqual([])
})

test('browsers keep pictures of goods, but neither data nor licences, which open for who was given their address', async () => {
  const app = createApp()
  const sales = await phone(app).session('sales')
  const { data } = await sales('/buyersRegister/buyersLicenseRelList?buyersId=b1002')
  const licence: string = data.licenseData[0].imgFiles[0].fileUrl
  const look = async (path: string) => {
    const { status, headers } = await app.request(path)
    return [status, headers.get('cache-control')]
  }
  expect(await look('/pictures/goods/p1001.png')).toEqual([200, 'max-age=3600'])
  expect(await look(licence)).toEqual([200, 'no-store'])
  // The same licence address without its query is not found, and that answer is not cached either.
  expect(await look(licence.split('?')[0]!)).toEqual([404, 'no-store'])
  expect(await look(`${prefix}/lht/user/front/checkLogin?loginId=sales`)).toEqual([200, 'no-store'])
})
