/*
 * Sums up an inquiry in one line, by name for a single company and by numbers for several.
 */
import type { InquireDetail } from '@/records/zone/zone-inquiry'
import { written } from '@/core/util/text'

/** Who was asked, and how many have answered. */
export function askedText(companies: InquireDetail[] = []): string {
  const [first, ...others] = companies
  if (!first)
    return ''
  if (!others.length)
    return written`已向${first.orgNm}发起询价， ${first.processStatus === 'PENDING' ? '未反馈' : '已反馈'}`
  // Three companies, two with replies, give "已向3家公司发起询价，2家反馈".
  return `已向${companies.length}家公司发起询价，${companies.filter(company => company.replyVos?.length).length}家反馈`
}
