import type { PopularizeApplication } from '@/records/promoters/promoted-goods'

/** The first thing that keeps an application from being sent. */
export function applicationFault({ sellZoneIds, phone, explain }: PopularizeApplication): string | undefined {
  if (!sellZoneIds)
    return '请选择推广区域！'
  if (!phone)
    return '请输入联系电话！'
  if (phone.length !== 11)
    return '请输入11位联系电话！'
  return explain.trim() ? undefined : '请填写申请备注！'
}
