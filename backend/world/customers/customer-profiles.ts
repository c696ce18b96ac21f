/*
 * Holds the labels that customers can be marked with, and a profile for each customer of whom
 * something has been noted. A profile stores label ids alone, and `profileRecord` looks the labels
 * up when it is read, so a label must stay in the list once a profile uses it. A customer without
 * a profile has no record until `changeProfile` stores one.
 */
import type { BuyersDetailsChange, BuyersDetailsVo, CustomerLabelVo } from '../../../src/records/customers/customer-detail.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { subject } from '../subject.ts'

/** How a customer's shop is run, as his salesmen have noted it. */
export interface CustomerProfile extends Omit<BuyersDetailsVo, 'customerLabelVo'> {
  /** In the order in which they were chosen. */
  labelIds: string[]
}

/** What any customer can be marked with. */
export const customerLabels = subject<CustomerLabelVo[]>()

/** By buyersId. */
export const customerProfiles = subject<Map<string, CustomerProfile>>()

const mostLabels = 10
/**
 * Counts code points, so a rare character that takes two UTF-16 units still counts as one.
 */
const lengthOf = (text: string) => [...text].length

export function addLabel(world: World, name: string) {
  const labels = world.of(customerLabels)
  const labelNm = name.trim()
  if (!labelNm) refuse('1', '请输入标签名称')
  if (lengthOf(labelNm) > 5) refuse('1', '标签名称最多5个字')
  if (labels.some(label => label.labelNm === labelNm)) refuse('1', '该标签已存在')
  if (labels.length >= mostLabels) refuse('1', `最多添加${mostLabels}个标签`)
  // The id follows from the length of the list, so ids stay distinct only while no label is
  // removed.
  labels.push({ labelId: `l${101 + labels.length}`, labelNm })
}

const blank: CustomerProfile = {
  labelIds: [],
  buyersVibe: '',
  operateNum: '',
  monthlyTurnover: '',
  personnelNum: '',
  area: '',
  refrigerate: '',
}

/** Only what the change names is changed. */
export function changeProfile(world: World, buyersId: string, change: Partial<BuyersDetailsChange>) {
  // Works on a copy that is stored at the very end, so a refused change leaves the old profile
  // whole.
  const profile = { ...blank, ...world.of(customerProfiles).get(buyersId) }
  if (change.buyersPortrait !== undefined) {
    // An empty string gives no ids, not one empty id, and so clears the labels.
    const labelIds = change.buyersPortrait.split(',').filter(Boolean)
    if (labelIds.length > 3) refuse('1', '最多选择3个标签')
    if (!labelIds.every(id => world.of(customerLabels).some(label => label.labelId === id))) refuse('1', '标签不存在')
    profile.labelIds = labelIds
  }
  if (lengthOf(change.buyersVibe ?? '') > 50) refuse('1', '最多可输入50字')
  // An empty string clears a field; undefined or null keeps the old value.
  for (const field of ['buyersVibe', 'operateNum', 'monthlyTurnover', 'personnelNum', 'area', 'refrigerate'] as const)
    profile[field] = change[field] ?? profile[field]
  world.of(customerProfiles).set(buyersId, profile)
}

export function profileRecord(world: World, buyersId: string): BuyersDetailsVo | undefined {
  const profile = world.of(customerProfiles).get(buyersId)
  if (!profile) return undefined
  const { labelIds, ...rest } = profile
  return { ...rest, customerLabelVo: labelIds.map(id => world.of(customerLabels).find(label => label.labelId === id)!) }
}
