/*
 * Checks what a form gets when a region is chosen and when one is taken over, laying the returned
 * fields over a complete region where old values could survive.
 */
import { expect, test } from 'vitest'
import { chooseRegion, noRegion, takenRegion } from './regions'

const hangzhou = {
  provinceId: '33',
  province: '浙江省',
  provinceCode: 'c33',
  cityId: '3301',
  city: '杭州市',
  cityCode: 'c3301',
  districtId: '330106',
  district: '西湖区',
  districtCode: 'c330106',
}

test('another province leaves city and district open', () => {
  expect({ ...hangzhou, ...chooseRegion('province', { name: '江西省', nodeCode: 'c36', districtId: '36' }) })
    .toEqual({ ...noRegion, province: '江西省', provinceCode: 'c36', provinceId: '36' })
})

test.each([
  ['all of it', {}, hangzhou],
  [
    'the province alone where the district is unknown',
    { districtCode: undefined },
    { ...noRegion, provinceId: '33', province: '浙江省', provinceCode: 'c33' },
  ],
  ['nothing without a province', { provinceCode: undefined }, {}],
])('of a known customer\'s region the form takes %s', (_, change, region) => {
  // Without districtCode, cityCode c3301 alone is not enough: takenRegion keeps the province and
  // empties the rest.
  expect(takenRegion({ isExist: 'N', ...hangzhou, ...change })).toEqual(region)
})
