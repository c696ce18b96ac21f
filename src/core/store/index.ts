/*
 * Holds the state that pages and plain modules share in one Pinia store, and keeps the lasting
 * part of it on the phone. The state is built from storage when the store is created; from then on
 * it is read from memory. An action for a lasting field sets the field and writes storage too, so
 * a change made without the action is gone at the next start. Fields without a storage write, such
 * as `teamInfo` or `searchForm`, last for one run at most. `clearAll` reads storage again, so a
 * log-out has to empty storage first.
 */
import type { SelectCustomer } from '@/records/customers/customer'
import type { DefaultOrg } from '@/records/people/organisation'
import type { YesNo } from '@/records/app/page'
import type { StockHistoryEntry } from '@/records/goods/stock-query'
import type { PermissionResource, UserInfo } from '@/records/people/user'
import type { SearchEntry } from '@/records/app/search'
import { createPinia, defineStore } from 'pinia'
import { setBadge } from '@/platform/phone/notifications'
import { storage } from '../storage'
import { withoutAttorneys } from './kept-customer'
import { remember } from './search-history'
import { merchantKey, orgKey, tokenKey } from './session-keys'
import { lastingState, startState } from './state'

type State = ReturnType<typeof startState>
type HistoryChange =
  & { type?: number }
  & ({ val: SearchEntry, storeKey?: 'searchHistory' } | { val: StockHistoryEntry | '', storeKey: 'stockSearchHistory' })

const useAppStore = defineStore('app', {
  state: () => ({ ...startState(), ...lastingState() }),

  getters: {
    /** A price of one's own may lie below the assessment price. */
    lhtCustomizePriceBelow: ({ rights }) => Boolean(rights
      ?.find(page => page.permissionResCode === 'lhtAppCustom')?.btnList
      ?.some(button => button.permissionResCode === 'lhtCustomizePriceBelow')),
  },

  actions: {
    // who is signed in, and where
    changeToken(token: string) {
      this.token = token
      // An empty token goes to storage as undefined, which `startState` turns back into an empty
      // text.
      storage.set(tokenKey, token || undefined)
    },
    changeUserInfo(user: UserInfo) {
      this.userInfo = user
      this.userType = user.memberDetailsVo.memberType
      storage.set('u-i', user)
      storage.set('u-t', this.userType)
    },
    updateRole(rights: PermissionResource[]) {
      this.rights = rights
      storage.set('role', rights)
    },
    changeOrganisation(organisation: DefaultOrg) {
      this.organisation = organisation
      this.isOverstockSales = organisation.isOverstockSales
      storage.set('curOrgInfo', organisation)
      storage.set(orgKey, organisation.orgId)
      // Organisation id and merchant code also have entries of their own, named like the headers.
      // The three entries must change together, or they would speak of different organisations.
      storage.set(merchantKey, organisation.merchantCode)
    },
    setisOverstockSales(value: YesNo) {
      this.isOverstockSales = value
      // `startState` takes the flag from the stored organisation, so it is written into a copy of
      // that. Without an organisation only the field in memory changes.
      if (this.organisation)
        storage.set('curOrgInfo', { ...this.organisation, isOverstockSales: value })
    },
    setTeamInfo(team: State['teamInfo']) { this.teamInfo = team },
    setBpmUserInfo(user: State['bpmUserInfo']) { this.bpmUserInfo = user },
    /** Type 0 takes one off, type 1 sets the count. */
    setUnreadInfoQuantity({ type = 0, value = 0 }: { type?: number, value?: number }) {
      // From a count of 3, a call without arguments leaves 2; from 0 it stays at 0. Type 0 ignores
      // `value`.
      this.unreadInfoQuantity = type === 1 ? value : Math.max(0, this.unreadInfoQuantity - 1)
      void setBadge(this.unreadInfoQuantity)
    },
    /** Type 2 starts the history anew. */
    changeSearchHistory({ val, type = 0, storeKey = 'searchHistory' }: HistoryChange) {
      if (storeKey === 'searchHistory') {
        // A repeated search moves to the front, and an eleventh pushes out the last. Type 2 with
        // an empty `val` leaves an empty list.
        this.searchHistory = remember(type === 2 ? [] : this.searchHistory, val)
        storage.set('searchHistory', this.searchHistory)
      }
      else {
        this.stockSearchHistory = remember(type === 2 ? [] : this.stockSearchHistory, val as StockHistoryEntry | '') // the key says which
        storage.set('stockSearchHistory', this.stockSearchHistory)
      }
    },

    // for whom he works
    /** The one place that says for whom the salesman acts; pages and requests read it from here. */
    changeSelectCustomer(customer: SelectCustomer) {
      // Memory and storage get the same reduced copy, so `purchaseList` can't be read from
      // `selectCustomer` even before a restart.
      const kept = withoutAttorneys(customer)
      this.selectCustomer = kept
      storage.set('selectCustomer', kept)
    },
    clearSelectCustomer() {
      this.selectCustomer = null
      this.currentNaturalPerson = null
      storage.remove('selectCustomer')
    },
    setNaturalPerson(customer: State['currentNaturalPerson']) { this.currentNaturalPerson = customer },
    setTabBarBadge(count: number | string) {
      this.tabBarBadge = count
      storage.set('tabBarBadge', count)
    },
    removeTabBarBadge() { this.setTabBarBadge(0) },

    // what one page leaves for the next
    setTabbarList(list: State['tabbarList']) {
      this.tabbarList = list
      storage.set('tabBarList', list)
    },
    setindexCurrent(tab: number) { this.indexCurrent = tab },
    changeSearchForm(form: State['searchForm']) { this.searchForm = form },
    changeDetailsData(data: State['detailsData']) { this.detailsData = data },
    setSalesOrderItem(order: State['salesOrderItem']) { this.salesOrderItem = order },
    setProductData(product: State['currentProductData']) { this.currentProductData = product },

    // what is reported of visits
    setStartTime() { this.startTime = Date.now() },
    setEndTime({ page }: { page: string }) {
      this.endTime = Date.now()
      if (this.reportOnceList.includes(page))
        this.excludeList.push(page)
    },

    /** Begins anew with what the phone still remembers, which is nothing after a log-out. */
    clearAll() { Object.assign(this, startState()) },
  },
})

/**
 * Handed to `useAppStore` below, so the store works as soon as this module is loaded, before an
 * app has installed Pinia.
 */
export const pinia = createPinia()

/** What the whole app shares, also outside components. */
export const store = useAppStore(pinia)
