import { expect, test } from 'vitest'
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
