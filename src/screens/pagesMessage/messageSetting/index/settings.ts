/*
 * Describes the message switches by section and fills up settings that arrive incomplete.
 * completed lays the known values over earlier ones or, without these, over a set with all
 * switches on. Only empty values are dropped on the way, so an 'N' still turns a switch off.
 */
import type { WebsiteMsgSetting } from '@/records/messages/message'

/**
 * The id is no switch, so the type keeps it from being named as a field below.
 */
type Kind = Exclude<keyof WebsiteMsgSetting, 'websiteMsgSettingId'>

/** The switches in their sections. */
export const sections: { title: string, switches: { title: string, note: string, field: Kind }[] }[] = [
  {
    title: '订单/采购单',
    switches: [
      { title: '订单消息', note: '客户提交新订单、订单状态变化通知', field: 'isOrder' },
      { title: '采购单消息', note: '新采购单、商品对码、终止发货提醒', field: 'isProcureOrder' },
    ],
  },
  {
    title: '投诉/售后',
    switches: [
      { title: '投诉提醒', note: '客户提交新投诉提醒', field: 'isComplaint' },
      { title: '售后提醒', note: '客户提交新售后申请提醒', field: 'isAfterSales' },
    ],
  },
  { title: '其他消息', switches: [{ title: '资质异常提醒', note: '客户资质临期、过期、审核失败时提醒', field: 'isLicense' }] },
]

/**
 * Also serves as the list of known fields: completed drops a key that isn't in here.
 */
const everything: WebsiteMsgSetting = {
  websiteMsgSettingId: '',
  isOrder: 'Y',
  isProcureOrder: 'Y',
  isComplaint: 'Y',
  isAfterSales: 'Y',
  isLicense: 'Y',
}

/** What the server leaves empty stays as it was, and is wanted at first. */
export const completed = (known: Partial<WebsiteMsgSetting>, before = everything): WebsiteMsgSetting =>
  ({ ...before, ...Object.fromEntries(Object.entries(known).filter(([field, value]) => field in everything && value)) })
