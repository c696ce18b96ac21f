/*
 * Follows one login code through two users. The order matters: confirming fails before a scan, the
 * first to scan holds the code against the other user, and one confirmation finishes it for
 * scanning as well.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('a login code belongs to who scanned it, and is good once', async () => {
  const { send, session } = phone()
  const [ask, other] = [await session('sales'), await session('fresh')]
  const { data: { id } } = await send('/operator/scan-codes', {})
  const scan = async (asker = ask) => (await asker(`/app/member/user/scanQrCodeImg?id=${id}`)).data.statusCode
  const confirm = async (asker = ask) => (await asker(`/app/member/user/confirmLogin?id=${id}&operationType=confirm`)).code
  expect(await confirm()).toBe('1')
  expect(await scan()).toBe('SCANNED')
  expect([await scan(other), await confirm(other)]).toEqual(['INVALID', '1'])
  expect([await confirm(), await confirm(), await scan()]).toEqual(['0', '1', 'INVALID'])
})
