/*
 * Fixes by example how an answer is judged: what comes of it, what the user is told and what must
 * be forgotten, whether a failure is the server's own decision, and which paths need a session.
 * Each table stands alone, and its rows hold everything the judging function is given.
 */
import { expect, test } from 'vitest'
import { Failure } from '@/platform/failure'
import { isRefusal, judgeAnswer } from './answer-rules'
import { needsSession } from './needs-session'

const path = '/businessServiceKvrn/lht/product/getProductDetail'
const expired = '您的账号已超过服务期限，请联系管理员'

// The code alone does not settle the verdict: '3' with the `expired` text is `toldByLogin`, but
// with another text it is a plain failure.
test.each([
  ['any other status', path, 500, { msg: '出错了' }, { outcome: 'failure', toast: '出错了' }],
  ['a missing licence', path, 200, { code: '8', msg: '客户缺少药品经营许可证，暂无法加购' }, { outcome: 'failure', body: { code: '8', msg: '药品经营许可证' } }],
  ['a licence text of another form', path, 200, { code: '8', msg: '客户缺少证照' }, { outcome: 'failure', body: { code: '8', msg: '客户缺少证照' } }],
  ['the end of the session', path, 200, { code: 402, msg: '请重新登录' }, { outcome: 'sessionEnd', toast: '请重新登录' }],
  ['success as text', path, 200, { code: '0' }, { outcome: 'success' }],
  [
    'a user the server does not know',
    '/x/lht/user/getFrontUserInfoVo',
    200,
    { code: '1', msg: '无该用户信息' },
    { outcome: 'failure', toast: '无该用户信息', toldByLogin: true, forgets: 'session' },
  ],
  ['an account past its term', path, 200, { code: '3', msg: expired }, { outcome: 'failure', toast: expired, toldByLogin: true }],
  ['code 3 for another reason', path, 200, { code: '3', msg: '无权限' }, { outcome: 'failure', toast: '无权限' }],
  [
    'a customer who may no longer be served',
    path,
    200,
    { code: '9', msg: '请重新选择客户' },
    { outcome: 'failure', toast: '请重新选择客户', forgets: 'customer' },
  ],
  ['maintenance', path, 200, { code: 5, msg: 'GENERAL' }, { outcome: 'failure', toast: '服务器维护中' }],
  ['no envelope', path, 200, '<html>', { outcome: 'failure', toast: '服务繁忙，请稍后再试' }],
  ['words for engineers', path, 500, { msg: 'Internal Server Error' }, { outcome: 'failure', toast: '服务繁忙，请稍后再试' }],
])('the answer to %s', (_, path, status, body, verdict) => {
  // `toEqual` also fails on an extra field that has a value, so a row without `forgets` or
  // `toldByLogin` demands their absence. The cast is there for the row whose body is a bare text.
  expect(judgeAnswer(path, status, body as object)).toEqual(verdict)
})

const ownWords = { code: '1', msg: '账号未授权' }

// The same words count as a decision when bare or under status 200, but not under 502.
test.each([
  [ownWords, true],
  [{ statusCode: 200, data: ownWords }, true],
  [{ statusCode: 502, data: ownWords }, false],
  [{ code: '1', msg: 'GENERAL' }, false],
  [new Failure('网络错误', 1009), false],
  ['<h1>502 Bad Gateway</h1>', false],
])('%o is a decision of the server: %s', (reason, decided) => {
  expect(isRefusal(reason)).toBe(decided)
})

// Open paths are compared whole: with '?a=1' added, `saveSmsQueue` is not found in the set and
// needs a session, while 'front' may stand anywhere after the first character.
test.each([
  ['/businessServiceKvrn/lht/user/front/login', false],
  ['/businessServiceKvrn/smsQueue/saveSmsQueue', false],
  ['/businessServiceKvrn/smsQueue/saveSmsQueue?a=1', true],
  ['/businessServiceKvrn/lht/user/getOrgNameList', true],
])('%s needs a session: %s', (path, needs) => {
  expect(needsSession(path)).toBe(needs)
})
