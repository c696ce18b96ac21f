import type { SearchEntry } from '@/records/app/search'
import type { PageAddress } from '@/pages'
import type { DeviceInfo } from '@/platform/phone/device'
import type { ShoppingCartItem } from '@/records/cart/cart'
import type { BuyersReceiverAddr, SelectCustomer } from '@/records/customers/customer'
import type { DefaultOrg } from '@/records/people/organisation'
import type { BuyersDraft } from '@/records/customers/registration'
import type { FilingForm } from '@/records/customers/quick-filing'
import type { ReturnTaskContent } from '@/records/after-sales/return-task'
import type { StockHistoryEntry } from '@/records/goods/stock-query'
import type { TabBarItem } from '@/records/sales/tab'
import type { SalesTeamVo } from '@/records/sales/team-figures'
import type { PermissionResource, UserInfo } from '@/records/people/user'
import { storage as phone } from '@/platform/storage'

/** Forms that are long to fill in. */
export interface UnsentForms {
  /**
   * The opening of a customer's account. Here and below, `papersOf`: for whom its papers were taken.
   */
  openData: BuyersDraft & { papersOf?: string }
  /**
   * `saved`: how it stood when the server last had it as a draft; empty when it never had. `sentAt`: when it was last sent to
   * become one, by the server's clock, while no answer has told its number.
   */
  returnTask: ReturnTaskContent & { saved?: string, sentAt?: number }
  /** A customer who is filed from photographs, for this organisation and salesman where the page names them. */
  quickFiling: { form: FilingForm, papersOf?: string, orgId?: string, id?: string }
}

/** What can't be looked for, and where the user sees whether it has arrived. */
export interface Doubt {
  what: string
  place: string
  confirmText: string
  shownAt: PageAddress
}

/** Something that was sent, and whose outcome is not known yet. */
export interface Try<Clue = unknown> {
  /** By the server's clock. */
  sentAt: number
  /** What the look for it compares with. */
  clue: Clue
  inDoubt?: Doubt
}

/** What a user has begun and not finished. */
export interface Unfinished extends UnsentForms {
  /** By their names. */
  tries: Record<string, Try>
}

/** Everything that the phone remembers, by its name. The store holds what pages read; this is its memory. */
interface Kept {
  'x-access-token-header': string
  'x-front-org-id-header': string
  'x-merchant-code-header': string
  'x-tourists-random-str-header': string
  'curOrgInfo': DefaultOrg
  'role': PermissionResource[]
  'u-i': UserInfo
  'u-t': string
  /** The session has been asked to move to another organisation, and the app has not followed it yet. */
  'isChangingOrg': boolean
  /** The account of the last login with a password. */
  'loginId': string

  'selectCustomer': SelectCustomer
  /**
   * What was begun for a customer's account and has not ended. `buyer` is his name, empty when nobody is served; it is left
   * out where the server is being told of him.
   */
  'onItsWay': { id: string, account?: string, buyer?: string }[]
  /** The customer last served, by login and organisation. */
  'newLoginList': Record<string, Record<string, SelectCustomer>>

  /** The logins whose settlement page has offered to check the addresses. */
  'logins': Record<string, true>
  /** The addresses that it offers. */
  'shoppingAddressList': BuyersReceiverAddr[]

  /** Names of customers that were searched for, the latest last. */
  'searchFiledList': string[]
  'searchHistory': SearchEntry[]
  /** What a promoter searched for among promoted goods, the latest first. */
  'natualSearchHistory': string[]
  /** Of an earlier version, bare texts. */
  'stockSearchHistory': (StockHistoryEntry | string)[]
  'tabBarBadge': number | string
  'tabBarList': TabBarItem[]

  /** By organisation: what one user has filled in and not sent yet, and what he has sent without an answer. Never with a password. */
  'unsentForms': { loginId: string, byOrganisation: Record<string, Partial<Unfinished>> }

  'appVersion': string
  'storageDeviceInfo': DeviceInfo
  /** The version that the user has been told of. */
  'upgradeVersion': string
  'appCycleId': string
  'appPageId': string
  /** Questions that are asked once. */
  'areNotificationsEnabled': boolean
  'albumPermisson': number
  'alerdeayLogin': boolean

  /** The team whose figures the tab 数据 is to show, and the page that they were asked for on. */
  'teamData': Pick<SalesTeamVo, 'teamId' | 'teamName'>
  'formPathInfo': { url: PageAddress }

  /** The line of the cart that the gift page is about, and its gift that is changed, if one is. */
  'current_affiliated_info': Pick<
    ShoppingCartItem,
    'itemKey' | 'productId'
  > & { currentProduct?: ShoppingCartItem, similarProducts: ShoppingCartItem[] }
}

export type KeptName = keyof Kept

interface Storage {
  get: <Name extends KeptName>(name: Name) => Kept[Name] | undefined
  list: <Name extends KeptName>(name: Name) => (Kept[Name] extends (infer Entry)[] ? Entry : never)[]
  /** False when there is no room for it: then it holds for this run only, and the next one finds the old value. */
  set: <Name extends KeptName>(name: Name, value: Kept[Name] | undefined) => boolean
  remove: (name: KeptName) => void
  /** Forgets everything but these. */
  clear: (kept?: KeptName[]) => void
}

export const storage: Storage = phone
