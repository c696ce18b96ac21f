/*
 * Sends a picture and an HTML file, and reads the picture back.
 */
import { expect, test } from 'vitest'
import { createApp } from '../../app.ts'
import { prefix } from '../../phone.ts'

test('a picture that was sent can be looked at; other files are refused', async () => {
  const app = createApp()
  const send = async (type: string) => {
    const body = new FormData()
    // Both files have the same name and content, so only the declared type can make the
    // difference.
    body.append('files', new File(['picture'], 'a.png', { type }))
    return (await app.request(`${prefix}/app/front/buyers/batchRegisterUploadFile`, { method: 'POST', body })).json()
  }
  const { data } = await send('image/png')
  // fileUrl is requested as it came, without the prefix.
  const kept = await app.request(data.fileUrl)
  expect([kept.headers.get('content-type'), await kept.text()]).toEqual(['image/png', 'picture'])
  expect((await send('text/html')).code).toBe('1')
})
