import type { FilingStep } from '@/components/quick-filing/filing-step'
import type { BuyerType, LicenseTemplate } from '@/records/customers/registration'
import { businessLicence, medicalLicences, powerOfAttorney, tradeLicences } from '@/records/customers/licence-codes'

const medical = { codes: medicalLicences, name: '诊疗许可证', desc: '例如上传“医疗机构执业许可证”等证件' }
const trade = { codes: tradeLicences, name: '经营许可证', desc: '例如上传“药品经营许可证”等证件' }
const medicalTypes = ['1', '4']

/** The three steps of a filing, and the licences that are left for the page behind it. */
export function formartLicenseData({ buyerTypeCode, licenseData = [] }: BuyerType): { steps: FilingStep[], others: LicenseTemplate[] } {
  const offered = (codes: readonly string[]) => licenseData.filter(({ value }) => codes.includes(value))
  const pairs = medicalTypes.includes(buyerTypeCode) ? [medical, trade] : [trade, medical]
  // A company that trades has no licence to treat anybody, whatever its type.
  const pair = pairs.find(({ codes }) => offered(codes).length) ?? pairs[0]!
  const steps: FilingStep[] = [
    ...[businessLicence, powerOfAttorney].flatMap(value =>
      offered([value]).map(licence => ({ name: licence.name, value, child: [licence] }))),
    { name: pair.name, value: 'custom', child: offered(pair.codes), desc: pair.desc },
  ]
  const asked = steps.flatMap(({ child }) => child)
  return { steps: steps.filter(({ child }) => child.length), others: licenseData.filter(licence => !asked.includes(licence)) }
}
