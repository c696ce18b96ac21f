import { expect, test } from 'vitest'
import { shownAddress } from './shown-address'

test.each([
  ['https://news.cn/a/1', 'https://news.cn/a/1'],
  ['https://news.cn/a?x=1', 'https://news.cn/a'],
  ['https://erp.cn/indicators?orgId=7', 'https://erp.cn/indicators?orgId=7'],
  ['https://erp.cn/jump?externalUrlAddress=https://news.cn/a?x=1', 'https://news.cn/a?x=1'],
  ['https://erp.cn/indicators?externalUrlAddress=https://a.cn', 'https://a.cn'],
  ['HTTP://news.cn', 'HTTP://news.cn'],
  ['javascript:alert("http://news.cn")', undefined],
  ['https://erp.cn/jump?externalUrlAddress=javascript:alert(1)', undefined],
  ['data:text/html,indicators', undefined],
  ['https://', undefined],
  ['/indicators', undefined],
  ['', undefined],
])('%s shows %s', (webUrl, shown) => {
  expect(shownAddress(webUrl)).toBe(shown)
})
