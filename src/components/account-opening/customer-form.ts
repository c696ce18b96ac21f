import type { BuyersDraft, CustomerFields, FiledBuyersInformation } from '@/records/registration'
import { reactive } from 'vue'
import { store } from '@/core/store'
import { useLicences } from './licences'

const noCustomer: CustomerFields = {
  buyersId: '',
  userEttleAccountRelId: '',
  buyersNm: '',
  provinceId: '',
  cityId: '',
  districtId: '',
  province: '',
  city: '',
  district: '',
  provinceCode: '',
  cityCode: '',
  districtCode: '',
  receiverAddr: '',
  loginMobileId: '',
  accountId: '',
  password: '',
  confirmPassword: '',
  recommendCode: '',
  isUsePhoneNum: true,
  otherBuyersId: null,
}

/** The fields of a saved application or a draft. No record fills a password. */
function savedFields(record: BuyersDraft | FiledBuyersInformation): CustomerFields {
  const known = Object.entries(record).filter(([name, value]) => name in noCustomer && value !== null)
  return {
    ...noCustomer,
    ...Object.fromEntries(known),
    password: '',
    confirmPassword: '',
    isUsePhoneNum: record.isUsePhoneNum === true || record.isUsePhoneNum === 'Y',
  }
}

/**
 * What the customer form of account opening holds. The page makes it in its setup, from a record or a draft if there
 * is one, hands it to `CustomerInfo`, and reads from it what it checks and sends.
 */
export function useCustomerForm(record?: BuyersDraft | FiledBuyersInformation) {
  const customerInfo: CustomerFields = record
    ? savedFields(record)
    : { ...noCustomer, recommendCode: store.userInfo?.orgSalesmanVo?.employeeNo ?? '' }
  return reactive({ customerInfo, ...useLicences(record?.businessLicenseSavaVo) })
}

export type CustomerForm = ReturnType<typeof useCustomerForm>
