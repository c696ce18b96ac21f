// @vitest-environment jsdom
import type { UserInfo } from '@/records/people/user'
import { expect, test } from 'vitest'
import { showCartCount } from './cart-count'
import { store } from './store'
import { setRoleTabbar } from './tabs'

// In the third row `showCartCount` writes nothing, as it skips promoters; the 0 also shows that
// the "99+" of the row before is gone.
test.each([
  ['SALESMAN', 3, 3],
  ['SALESMAN', 120, '99+'],
  ['NATURAL_PERSON_SALESMAN', 3, 0],
])('a %s with %i kinds of goods in the cart sees the badge %s, also in tabs that are made anew', (memberType, kinds, badge) => {
  store.changeToken('token')
  store.changeUserInfo({ memberDetailsVo: { memberType } } as UserInfo)
  // The second round builds the tabs again, and the badge has to come out the same.
  for (let shell = 0; shell < 2; shell++) {
    setRoleTabbar()
    showCartCount({ allProductTypeTotalQuantity: kinds })
    expect(store.tabBarBadge).toBe(badge)
  }
})
