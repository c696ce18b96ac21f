// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { readAddress } from '@/platform/pages'
import { linkedPage } from './outside-links'

// One slash or two after the scheme give the same address; the update page is withheld whatever
// data it is given.
test.each([
  ['lht://pagesOrder/common/order?entry=Y', '/pagesOrder/common/order?entry=Y'],
  ['lht:/pagesOrder/common/order?entry=Y', '/pagesOrder/common/order?entry=Y'],
  ['lht://pages/update-app/upgradePopup?data=%7B%7D', undefined],
])('%s opens %s', (link, address) => {
  expect(linkedPage(link)).toBe(address)
})

test('a link cannot deny to the web view that it is one', () => {
  // fromLink is set after the link's own query is spread, so Y replaces N. The second question
  // mark belongs to webUrl.
  const address = linkedPage('lht://pages/webView/webView?webUrl=https://a.cn?b&fromLink=N')
  expect(readAddress(address!).query).toMatchObject({ webUrl: 'https://a.cn?b', fromLink: 'Y' })
})
