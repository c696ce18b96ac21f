import type { BuyerType } from '../../../src/records/customers/registration.ts'
import { medicalLicences, powerOfAttorney, tradeLicences } from '../../../src/records/customers/licence-codes.ts'

const kind = (value: string, name: string, limitMin = 1, limitMax = 2) => ({ value, name, limitMin, limitMax })

const kinds = [
  kind('24', '营业执照'),
  kind(powerOfAttorney, '客户采购人员委托书', 1, 5),
  kind('19', '医疗机构执业许可证'),
  kind('105', '动物诊疗许可证'),
  kind('22', '药品经营许可证'),
  kind('104', '兽药经营许可证'),
  kind('20', '医疗器械经营许可证'),
  kind('1', '第二类医疗器械经营备案凭证'),
  kind('5', '药品经营质量管理规范认证证书'),
  kind('16', '食品经营许可证'),
  kind('103', '代办实名委托书', 3, 3),
]

export const licenceName = (value: string) => kinds.find(kind => kind.value === value)?.name

/** Of two such licences one is enough. The first one is what most have. */
export const pairs: (readonly string[])[] = [medicalLicences, tradeLicences]

const buyerType = (buyerTypeCode: string, buyerTypeName: string, required: string[], optional: string[]): Required<BuyerType> => ({
  buyerTypeCode,
  buyerTypeName,
  licenseData: kinds.filter(({ value }) => [...required, ...optional].includes(value))
    .map(kind => ({ ...kind, require: required.includes(kind.value) })),
})

/** The kinds of organisation that become customers, with the licences that each must or may file. */
export const buyerTypes = [
  buyerType('1', '诊所', ['24', '10'], ['19', '105', '1', '16', '103']),
  buyerType('2', '药店', ['24', '10'], ['22', '104', '20', '1', '5', '16', '103']),
  buyerType('3', '连锁公司', ['24', '10', '16'], ['22', '104', '20', '1', '5', '103']),
  buyerType('4', '商业公司', ['24', '10'], ['22', '104', '20', '1', '5', '103']),
]

/** The licences that trade with such a customer depends on. */
export const neededLicences = ({ licenseData }: Required<BuyerType>) =>
  licenseData.filter(({ value, require }) => value !== powerOfAttorney && (require || pairs.some(([usual]) => usual === value)))
