/*
 * Turns an address or a company's short name into a title, editable fields and a `save` that sends
 * them. Missing values become empty strings.
 */
import type { LcUserInfo, ZoneAddress } from '@/records/zone/zone-user'
import { updateTransferUserInfo, updateUserAddr } from '@/api/zone/zone-user'

interface Field {
  label: string
  value: string
  /** Grows with its text. */
  isLong?: boolean
}

/** What the user changes of his own data, in a copy. */
export interface Edit {
  title: string
  fields: Field[]
  save: () => Promise<unknown>
}

/**
 * `save` reads the same field objects that `fields` lists, at the moment it is called. A form must
 * therefore change `value` in place; a field put in its stead would not be sent.
 */
export function addressEdit(address: ZoneAddress): Edit {
  const name = { label: '姓名', value: address.receiverName ?? '' }
  const phone = { label: '联系电话', value: address.receiverTel ?? '' }
  const place = { label: '收货地址', value: address.receiverAddr ?? '', isLong: true }
  return {
    title: '编辑收货信息',
    fields: [name, phone, place],
    // The spread keeps the rest of the address, its id included if it has one.
    save: () => updateUserAddr({ ...address, receiverName: name.value, receiverTel: phone.value, receiverAddr: place.value }),
  }
}

export function companyEdit({ abbreviation }: LcUserInfo): Edit {
  const name = { label: '公司简称', value: abbreviation ?? '' }
  return { title: '编辑公司简称', fields: [name], save: () => updateTransferUserInfo(name.value) }
}
