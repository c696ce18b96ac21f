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
import { ask, change } from '@/core/client'

/** Where nobody is signed in, `mOrgId` names the organisation. */
interface InOrganisation { mOrgId?: string }

/** Succeeds when a customer may be opened with this account. */
export const checkRegisterBuyersInfo = (account: BuyersAccount) =>
  ask.post('lht/customer/checkRegisterBuyersInfo', account)

/** Gives the id of the customer. */
export const salesManHelpBuyersRegister = (information: BuyersInformation) =>
  change.post<string>('lht/customer/salesManHelpBuyersRegister', information)

export const getBuyersInformation = (customer: { buyersId: string }) =>
  ask.get<FiledBuyersInformation>('lht/customer/getBuyersInformation', customer)

export const listRegionByParentCode = (parent: { parentCode: string }) =>
  ask.get<RegionEntry[]>('wx/front/buyers/listByParentCode', parent)

export const licenseTypeValue = () =>
  ask.get<BuyerType[]>('license/front/type/value')

export const getOtherCompanyBuyersInfo = (customer: InOrganisation & { buyersName: string }) =>
  ask.get<OtherCompanyBuyersInfo>('lht/customer/front/getOtherCompanyBuyersInfo', customer)

export const findAllBuyersByBuyersNm = (query: PageQuery<InOrganisation & { buyersNm: string }>) =>
  ask.post<PageResult<{ buyersNm: string }>>('lht/customer/front/findAllBuyersByBuyersNm', query)

/** Succeeds when the customer may be filed. */
export const fastCheckBuyersInfo = (customer: InOrganisation & { buyersNm: string, socialCreditCode: string }) =>
  ask.get('lht/customer/front/fastCheckBuyersInfo', customer)

/** Succeeds when the phone number may be used. */
export const findBuyersRegisterInfo = (phone: InOrganisation & { phoneNum: string }) =>
  ask.get('buyersRegister/front/findBuyersRegisterInfo', phone)

/** Files a customer from photographed licences. */
export const fastSaveBuyersRegister = (filing: FastRegister) =>
  change.post('lht/customer/front/fastSaveBuyersRegister', filing)

/** The accounts that a promoter has applied for. */
export const findListTalkRecordLht = (query: PageQuery<OpeningCondition>) =>
  ask.post<PageResult<OpeningRecord>>('lht/talk/findListTalkRecordLht', query)
