import { expect, test } from 'vitest'
import { phone, prefix } from './phone.ts'

test('an endpoint that is not there names itself', async () => {
  const sales = await phone().session('sales')
  expect(await sales('/lht/nothing')).toMatchObject({ status: 404, msg: `没有这个接口：${prefix}/lht/nothing` })
})
