/*
 * Gives tests a client that talks to the app in memory, without a network port. A session logs in
 * once, with a fresh captcha ticket, and puts the token it got on each later call.
 */
import { createApp } from './app.ts'
import { md5, salted } from './passwords.ts'

export const prefix = '/businessServiceKvrn'
/**
 * The login sends both forms: the salted digest of the password's digest, and the plain digest.
 */
export const digests = (password: string) => ({ password: salted(md5(password)), password2: md5(password) })

/** What tests ask the server with: a phone with a world of its own, or someone else's. */
export function phone(app = createApp(), world = 'test') {
  // The presence of a body picks the method: undefined makes a GET, while an empty object makes a
  // POST.
  const send = async (path: string, body?: unknown, headers: Record<string, string> = {}) => {
    const response = await app.request(path, {
      method: body === undefined ? 'GET' : 'POST',
      headers: { 'cookie': `world=${world}`, 'content-type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    // The answer's own fields are spread last, so one called status or token would replace the
    // value before it.
    return { status: response.status, token: response.headers.get('x-access-token-header') ?? '', ...await response.json() }
  }
  const ticket = async () => {
    const { data } = await send('/captcha/ticket', {})
    return { 'x-validate-ticket': data.ticket, 'x-random-str': data.randstr }
  }
  const logIn = async (loginId: string, password = '123456', proof?: Record<string, string>) =>
    send(`${prefix}/lht/user/front/login`, { loginId, ...digests(password) }, proof ?? await ticket())
  /** Signs in and gives the calls of the session. */
  const session = async (loginId: string) => {
    const headers = { 'x-access-token-header': (await logIn(loginId)).token }
    return (path: string, body?: unknown) => send(prefix + path, body, headers)
  }
  return { send, ticket, logIn, session }
}
