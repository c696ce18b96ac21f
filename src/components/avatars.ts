/*
 * Picks the default portrait by sex code; without a user or code it is the man's.
 */
import type { UserInfo } from '@/records/people/user'

const headerWoman = '/static/images/header/header-woman1.png'
export const headerMan = '/static/images/header/header-man2.png'

export const avatarOf = (user?: UserInfo | null): string =>
  user?.orgSalesmanVo?.userSexCode === 'WOMEN' ? headerWoman : headerMan
