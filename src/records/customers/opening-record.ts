import type { ApproveStat, SelectCustomer } from './customer'

/** A customer for whom the promoter has applied for an account. */
export type OpeningRecord = Pick<
  SelectCustomer,
  'buyersId' | 'buyersNo' | 'buyersNm' | 'salesmanName'
  | 'province' | 'city' | 'district' | 'receiverAddr' | 'approveStat' | 'userName' | 'userMobile' | 'customerTypeName'
>

/** An empty text restricts nothing. */
export interface OpeningCondition {
  buyersNm: string
  approveStat: ApproveStat | ''
}
