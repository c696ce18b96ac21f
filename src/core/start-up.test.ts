// @vitest-environment jsdom
import type { PushMessage } from '@/platform/phone/notifications'
import type { UserInfo } from '@/records/people/user'
import type { PushPayload } from './links/message-links'
import { expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import { pageStack } from '@/platform/pages'
import PageStack from '@/platform/pages/PageStack.vue'
import { startApp } from './start-up'
import { store } from './store'

let push: (message: PushMessage<PushPayload>) => void

vi.mock('@/platform/phone/notifications', () => ({
  onPushMessage: async (handler: typeof push) => { push = handler },
  setBadge: async () => true,
}))

// jsdom moves no windows.
vi.stubGlobal('matchMedia', () => Object.assign(new EventTarget(), { matches: true }))

const asked: string[] = []
vi.mock('@/platform/http', () => ({
  request: ({ url, data }: { url: string, data: object }) => {
    asked.push(`${url.split('?')[0]} ${JSON.stringify(data)}`)
    return { promise: Promise.resolve({ statusCode: 200, header: new Headers(), data: { code: 0 } }), abort: () => {} }
  },
  upload: vi.fn(),
}))

test('of two quick taps on messages the later one is marked read and opened', async () => {
  store.changeToken('token')
  store.changeUserInfo({ loginId: 'a', memberDetailsVo: { memberType: 'SALESMAN' } } as UserInfo)
  createApp(PageStack).mount(document.body.appendChild(document.createElement('div')))
  await startApp({ entry: 'home', windowOf: () => ({}), load: async () => ({ render: () => h('p') }) })
  await vi.waitFor(() => expect(push).toBeDefined())

  const link = (forwardType: string): PushPayload => ({ forwardType, forwardObjectId: '7', forwardTypeNm: '' })
  push({ type: 'click', data: { payload: link('ORDER_SEND') } })
  push({ type: 'click', data: { payload: link('COMPLAINT') } })
  await vi.waitFor(() => expect(pageStack.top.value?.route).toBe('pagesSalesman/complaint/complaint-detail'), 3000)

  expect(pageStack.pages).toHaveLength(2)
  expect(asked.filter(call => call.includes('pushIsRead')))
    .toEqual(['/businessServiceKvrn/lht/websiteMsg/pushIsRead {"transactionId":"7"}'])
})
