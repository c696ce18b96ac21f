// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { readAddress } from '@/platform/pages'
import { linkedPage } from './outside-links'

// The picture server's base address has the path /b2b/, yet a picture outside that path is
// expected to open: `linkedPage` compares hosts only.
vi.mock('@/settings', () => ({ settings: { apiBaseUrl: '', imgBaseUrl: 'https://pictures.lht.cn/b2b/' } }))

// A closed entry holds for every route that begins like it: "pagesOrder/order/components/success"
// turns successSalesMan away, too. For prewLic the host of `url` decides; what stands before an
// "@" is user information, so there the host is the one after it.
test.each([
  ['lht://pagesOrder/common/order?entry=Y', '/pagesOrder/common/order?entry=Y'],
  ['lht:/pagesOrder/common/order?entry=Y', '/pagesOrder/common/order?entry=Y'],
  ['lht://pages/update-app/upgradePopup?data=%7B%7D', undefined],
  ['lht://pagesMemSetting/scan-code/scan-login?id=1&pageType=LHT', undefined],
  ['lht://pagesOrder/order/components/success?amount=1&payment=false', undefined],
  ['lht://pagesOrder/order/components/successSalesMan?amount=1&orderId=1', undefined],
  ['lht://pagesOrder/flow-inquiry/detail?orderType=SALE&row=%7B%7D', undefined],
  ['lht://pages/index/prewLic?url=/licences/b1.png', '/pages/index/prewLic?url=/licences/b1.png'],
  ['lht://pages/index/prewLic?url=https://pictures.lht.cn/b1.png', '/pages/index/prewLic?url=https://pictures.lht.cn/b1.png'],
  ['lht://pages/index/prewLic?url=https://false.cn/b1.png', undefined],
  ['lht://pages/index/prewLic?url=https%3A%2F%2Fpictures.lht.cn@false.cn/b1.png', undefined],
  ['lht://pages/index/prewLic?url=//false.cn/b1.png', undefined],
  ['lht://pages/index/prewLic?url=/\\false.cn/b1.png', undefined],
  ['lht://pages/index/prewLic?url=data:text/html,x.pdf', undefined],
])('%s opens %s', (link, address) => {
  expect(linkedPage(link)).toBe(address)
})

test('a link cannot deny to the web view that it is one', () => {
  // `linkedPage` spreads the link's query first and sets `fromLink` after it, so the N written
  // here gives way to Y. The "?" within `webUrl` must outlast writing and reading the address.
  const address = linkedPage('lht://pages/webView/webView?webUrl=https://a.cn?b&fromLink=N')
  expect(readAddress(address!).query).toMatchObject({ webUrl: 'https://a.cn?b', fromLink: 'Y' })
})
