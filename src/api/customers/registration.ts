import type { PageQuery, PageResult } from '@/records/app/page'
import type { OpeningCondition, OpeningRecord } from '@/records/customers/opening-record'
import type { FastRegister } from '@/records/customers/quick-filing'
import type {
  BuyersAccount,
  BuyersInformation,
  BuyerType,
  FiledBuyersInformation,
  OtherCompanyBuyersInfo,
  RegionEntry,
} from '@/records/customers/registration'
import { $_http } from '@/core/client'

/** Where nobody is signed in, `mOrgId` names the organisation. */
interface InOrganisation { mOrgId?: string }

/** Succeeds when a customer may be opened with this account. */
export const checkRegisterBuyersInfo = (account: BuyersAccount) =>
  $_http.post('lht/customer/checkRegisterBuyersInfo', account)

/** Gives the id of the customer. */
export const salesManHelpBuyersRegister = (information: BuyersInformation) =>
  $_http.post<string>('lht/customer/salesManHelpBuyersRegister', information)

export const getBuyersInformation = (customer: { buyersId: string }) =>
  $_http.get<FiledBuyersInformation>('lht/customer/getBuyersInformation', customer)

export const listRegionByParentCode = (parent: { parentCode: string }) =>
  $_http.get<RegionEntry[]>('wx/front/buyers/listByParentCode', parent)

export const licenseTypeValue = () =>
  $_http.get<BuyerType[]>('license/front/type/value')

export const getOtherCompanyBuyersInfo = (customer: InOrganisation & { buyersName: string }) =>
  $_http.get<OtherCompanyBuyersInfo>('lht/customer/front/getOtherCompanyBuyersInfo', customer)

export const findAllBuyersByBuyersNm = (query: PageQuery<InOrganisation & { buyersNm: string }>) =>
  $_http.post<PageResult<{ buyersNm: string }>>('lht/customer/front/findAllBuyersByBuyersNm', query)

/** Succeeds when the customer may be filed. */
export const fastCheckBuyersInfo = (customer: InOrganisation & { buyersNm: string, socialCreditCode: string }) =>
  $_http.get('lht/customer/front/fastCheckBuyersInfo', customer)

/** Succeeds when the phone number may be used. */
export const findBuyersRegisterInfo = (phone: InOrganisation & { phoneNum: string }) =>
  $_http.get('buyersRegister/front/findBuyersRegisterInfo', phone)

/** Files a customer from photographed licences. */
export const fastSaveBuyersRegister = (filing: FastRegister) =>
  $_http.post('lht/customer/front/fastSaveBuyersRegister', filing)

/** The accounts that a promoter has applied for. */
export const findListTalkRecordLht = (query: PageQuery<OpeningCondition>) =>
  $_http.post<PageResult<OpeningRecord>>('lht/talk/findListTalkRecordLht', query)
