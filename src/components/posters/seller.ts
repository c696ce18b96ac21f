import type { UserInfo } from '@/records/people/user'

/** Who sells the goods: company, salesman and his number. Goods can also be shared before a login. */
export const sellerOf = (user: UserInfo | null) => ({
  company: user?.defaultOrg.merchantNm || user?.defaultOrg.orgNm || '-',
  name: user?.name || '-',
  phone: user?.userMobile || '-',
})

export type Seller = ReturnType<typeof sellerOf>
