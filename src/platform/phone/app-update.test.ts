/*
 * Tests what an update package must pass: its signature, the address it comes from and the names
 * of the files in it. The signature checks run on real RSA key pairs, generated anew for the test,
 * so no stored key is needed.
 */
import { expect, test } from 'vitest'
import { downloadUpdate, isSigned, staysInside } from './app-update'

const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256', modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) }

async function signer() {
  const { publicKey, privateKey } = await crypto.subtle.generateKey(algorithm, true, ['sign', 'verify'])
  const spki = Buffer.from(await crypto.subtle.exportKey('spki', publicKey)).toString('base64')
  // Wrapped in a Blob because `isSigned` takes the signature as a file, like the package.
  return { spki, sign: async (text: string) => new Blob([await crypto.subtle.sign(algorithm.name, privateKey, Buffer.from(text))]) }
}

test('only the package that our key has signed passes', async () => {
  const [ours, others] = await Promise.all([signer(), signer()])
  const file = new Blob(['package'])
  const signature = await ours.sign('package')

  expect(await isSigned(file, signature, ours.spki)).toBe(true)
  expect(await isSigned(new Blob(['packagf']), signature, ours.spki)).toBe(false)
  expect(await isSigned(file, await others.sign('package'), ours.spki)).toBe(false)
  // Content that is no signature at all must give false, not throw.
  expect(await isSigned(file, new Blob(['<html>']), ours.spki)).toBe(false)
  expect(await isSigned(file, signature, '')).toBe(false)
})

test('a package is not fetched over an open line', async () => {
  await expect(downloadUpdate('http://cdn.cn/app.wgt', '', () => {})).rejects.toMatchObject({ errMsg: '更新包地址不安全，已停止下载' })
})

// Two dots within a name, as in `a..b.js`, are harmless; only a whole `..` step is refused, with
// backslashes counting as separators too.
test.each([
  ['index.html', true],
  ['assets/a..b.js', true],
  ['../index.html', false],
  ['assets/../../other', false],
  ['assets\\..\\other', false],
  ['/etc/hosts', false],
])('whether a file named %s may be unpacked: %s', (name, may) => {
  expect(staysInside(name)).toBe(may)
})
