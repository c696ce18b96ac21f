/*
 * Lists the entries of a promoter's own page, the menu and the order states, and passes both lists
 * through one filter that leaves out what the given role may not see.
 */
import type { Route } from '@/pages'
import type { PromoterOrderNumberVo } from '@/records/promoters/promoter-earnings'
import type { RoleIndex } from '@/records/people/user'

interface ForRole {
  /** Not for promoters from outside the house. */
  isInternal?: boolean
}

/**
 * Role 3 is the one that loses entries, those marked `isInternal`; an entry without the mark stays
 * for all roles. So role 3 gets two of the three menu entries.
 */
const forRole = <Entry extends ForRole>(entries: Entry[], role: RoleIndex) => entries.filter(entry => role !== 3 || !entry.isInternal)

interface MenuEntry extends ForRole { label: string, icon: string, path: Route }

export const menuFor = (role: RoleIndex) => forRole<MenuEntry>([
  { label: '收益详情', icon: 'balance-list-o', path: 'pageNaturalPerson/my-data/revenue-detail/index' },
  { label: '我的品种', icon: 'bag-o', path: 'pageNaturalPerson/index/my-goods/index' },
  { label: '代客开户记录', icon: 'records-o', path: 'pageNaturalPerson/my-data/create-cusotmer-recode/index', isInternal: true },
], role)

interface OrderEntry extends ForRole { label: string, picture: number, status: string, count: keyof PromoterOrderNumberVo }

/**
 * `picture` is written out because places shift when 待支付 is filtered out: 待结算 then comes first but
 * keeps picture 1.
 */
export const orderEntriesFor = (role: RoleIndex) => forRole<OrderEntry>([
  { label: '待支付', picture: 0, status: 'WAIT_PAY', count: 'wailPayCounts', isInternal: true },
  { label: '待结算', picture: 1, status: 'NO_SETTLEMENT', count: 'waitSettleCount' },
  { label: '部分结算', picture: 2, status: 'PART_SETTLEMENT', count: 'partSettleCount' },
  { label: '结算完成', picture: 3, status: 'FINISH_SETTLEMENT', count: 'finishSettleCount' },
  { label: '失效', picture: 4, status: 'INVALID', count: 'invalidCount' },
], role)
