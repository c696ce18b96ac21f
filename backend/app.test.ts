import { expect, test } from 'vitest'
import { createApp } from './app.ts'
import { phone, prefix } from './phone.ts'

test('an endpoint that is not there names itself', async () => {
  const sales = await phone().session('sales')
  expect(await sales('/lht/nothing')).toMatchObject({ status: 404, msg: `没有这个接口：${prefix}/lht/nothing` })
})

test('the app on a phone is given whole addresses', async () => {
  const { send, logIn } = phone()
  const headers = { 'x-access-token-header': (await logIn('sales')).token }
  const posters = async (more = {}) => (await send(`${prefix}/app/userShare/getShareData`, {}, { ...headers, ...more })).data.shareImageUrl
  expect(await posters()).toMatch(/^\/pictures.*,\/pictures/)
  expect(await posters({ origin: 'capacitor://localhost' })).toMatch(/^http:\/\/localhost\/pictures.*,http:\/\/localhost\/pictures/)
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
  expect(await look(licence.split('?')[0]!)).toEqual([404, 'no-store'])
  expect(await look(`${prefix}/lht/user/front/checkLogin?loginId=sales`)).toEqual([200, 'no-store'])
})
