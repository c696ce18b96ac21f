// @vitest-environment jsdom
import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createServer } from 'node:http'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { request } from './http'

let server: Server
let address: string

async function answer(call: IncomingMessage, reply: ServerResponse) {
  // Leaves the call open without a reply, which is what the time-out and the abort need.
  if (call.url === '/silent')
    return
  let body = ''
  for await (const part of call)
    body += part
  // The page under test has another origin than this server. Without these headers the JSON POST
  // would fail its preflight, and the token header would be hidden from the script.
  reply.writeHead(call.url === '/broken' ? 500 : 200, {
    'Access-Control-Allow-Origin': '*',
    'Access-Control-Allow-Headers': '*',
    'Access-Control-Expose-Headers': 'X-Access-Token-Header',
    'X-Access-Token-Header': 'a: b',
  })
  reply.end(call.url === '/broken' ? '<h1>down</h1>' : JSON.stringify({ url: call.url, body }))
}

beforeAll(async () => {
  server = createServer(answer)
  // Port 0 lets the system pick a free one, so the address is known only once the server listens.
  await new Promise<void>(listening => server.listen(0, '127.0.0.1', listening))
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  // `close` alone would wait for connections that are still open.
  server.closeAllConnections()
  server.close()
})

test('the data of a GET go into the query, those of a POST into the body', async () => {
  // One value for each rule: "&" must be escaped, 0 must survive, and null and undefined drop out
  // of a query, while JSON keeps the null.
  const data = { name: '甘草&', page: 0, none: null, absent: undefined }
  const get = await request({ url: `${address}/goods?time=1`, data }).promise
  expect(get.data).toEqual({ url: '/goods?time=1&name=%E7%94%98%E8%8D%89%26&page=0', body: '' })
  // The value has a colon of its own, so a header line may be split only at its first one.
  expect(get.header.get('x-access-token-header')).toBe('a: b')
  const post = await request({ url: `${address}/goods`, method: 'POST', data }).promise
  expect(post.data).toEqual({ url: '/goods', body: '{"name":"甘草&","page":0,"none":null}' })
  expect((await request({ url: address, method: 'POST' }).promise).data).toEqual({ url: '/', body: '{}' })
})

test('an answer that is no JSON arrives as text with its status', async () => {
  expect(await request({ url: `${address}/broken` }).promise).toMatchObject({ statusCode: 500, data: '<h1>down</h1>' })
})

test('no network, no answer in time and an abort each say so', async () => {
  const aborted = request({ url: `${address}/silent` })
  setTimeout(aborted.abort, 20)
  await expect(aborted.promise).rejects.toMatchObject({ errMsg: '请求已取消' })
  await expect(request({ url: `${address}/silent`, timeout: 50 }).promise).rejects.toMatchObject({ errMsg: expect.stringContaining('超时') })
  // Nothing is expected to listen on port 1, so the connection is refused at once.
  await expect(request({ url: 'http://127.0.0.1:1/' }).promise).rejects.toMatchObject({ errMsg: '网络错误', statusCode: 1009 })
})
