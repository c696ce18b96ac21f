import { medicalLicences, tradeLicences } from '@/records/customers/licence-codes'

const pairs: { codes: readonly string[], missing: string }[] = [
  { codes: tradeLicences, missing: '药品/兽药经营许可证必须上传一种' },
  { codes: medicalLicences, missing: '医疗机构执业/动物诊疗许可证必须上传一种' },
]

export const isOfPair = (code: string) => pairs.some(({ codes }) => codes.includes(code))

/** What to tell the user when neither this licence nor its counterpart has pictures. */
export const missingOfPair = (code: string, hasPictures: (code: string) => boolean): string | undefined =>
  pairs.find(({ codes }) => codes.includes(code) && !codes.some(hasPictures))?.missing
