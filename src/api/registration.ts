import type { PageQuery, PageResult } from '@/records/page'
import type { BuyersAccount, BuyersInformation, BuyerType, FiledBuyersInformation, OtherCompanyBuyersInfo, RegionEntry } from '@/records/registration'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

/** Where nobody is signed in, `mOrgId` names the organisation. */
interface InOrganisation { mOrgId?: string }

const path = (operation: string) => servicePath(`lht/customer/${operation}`)

/** Succeeds when a customer may be opened with this account. */
export const checkRegisterBuyersInfo = (account: BuyersAccount) =>
  $_http.post(path('checkRegisterBuyersInfo'), account)

/** Gives the id of the customer. */
export const salesManHelpBuyersRegister = (information: BuyersInformation) =>
  $_http.post<string>(path('salesManHelpBuyersRegister'), information)

export const getBuyersInformation = (customer: { buyersId: string }) =>
  $_http.get<FiledBuyersInformation>(path('getBuyersInformation'), customer)

export const listRegionByParentCode = (parent: { parentCode: string }) =>
  $_http.get<RegionEntry[]>(servicePath('wx/front/buyers/listByParentCode'), parent)

export const licenseTypeValue = () =>
  $_http.get<BuyerType[]>(servicePath('license/front/type/value'))

export const getOtherCompanyBuyersInfo = (customer: InOrganisation & { buyersName: string }) =>
  $_http.get<OtherCompanyBuyersInfo>(path('front/getOtherCompanyBuyersInfo'), customer)

export const findAllBuyersByBuyersNm = (query: PageQuery<InOrganisation & { buyersNm: string }>) =>
  $_http.post<PageResult<{ buyersNm: string }>>(path('front/findAllBuyersByBuyersNm'), query)

/** Succeeds when the customer may be filed. */
export const fastCheckBuyersInfo = (customer: InOrganisation & { buyersNm: string, socialCreditCode: string }) =>
  $_http.get(path('front/fastCheckBuyersInfo'), customer)

/** Succeeds when the phone number may be used. */
export const findBuyersRegisterInfo = (phone: InOrganisation & { phoneNum: string }) =>
  $_http.get(servicePath('buyersRegister/front/findBuyersRegisterInfo'), phone)
