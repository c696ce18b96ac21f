import { getOtherCompanyBuyersInfo } from '@/api/customers/registration'

/** Whether the organisation has a customer of this name; `mOrgId` names it where it is not the user's present one. */
export const isFiled = async (buyersName: string, mOrgId?: string): Promise<boolean> =>
  (await getOtherCompanyBuyersInfo({ buyersName, mOrgId })).data.isExist === 'Y'
