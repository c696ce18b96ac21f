import type { ReturnCarrierWayVo, ReturnPickupAddressVo, ReturnReasonVo } from '../../../src/records/after-sales/return-task.ts'
import type { Customer } from '../customers/customers.ts'

export const returnReasons: ReturnReasonVo[] = ['近效期', '滞销', '质量问题', '外包装破损', '发错货', '厂家召回']
  .map((dictLabel, index) => ({ dictValue: String(index + 1), dictLabel }))

const carrierWays: ReturnCarrierWayVo[] = [
  { cyWayCode: '1', cyWayName: '物流上门取件' },
  { cyWayCode: '2', cyWayName: '业务员带回' },
  { cyWayCode: '3', cyWayName: '客户自送' },
]

/** Chains have their own vans, and nobody fetches from them. */
export const carrierWaysOf = ({ buyerTypeCode }: Customer) => buyerTypeCode === '3' ? carrierWays.slice(1) : carrierWays

export const pickupAddresses = ({ addresses, creditDays }: Customer): ReturnPickupAddressVo[] =>
  addresses.map(({ buyersReceiverAddrId, province, city, district, receiverAddr, receiverName, receiverMobile }) => ({
    deliveryAddressId: buyersReceiverAddrId,
    address: `${province}${city}${district}${receiverAddr}`,
    receiverName,
    receiverMobile,
    paydaysWay: creditDays ? '月结' : '现结',
    wayCode: '1',
  }))

/** What the QR code of a return label says: organisation, a number of its own, and the return code. */
export const labelText = (merchantCode: string, returnCode: string) =>
  `https://label.muxi.example/r?s=${`00${merchantCode}`.slice(-3)}${'7f3a'.repeat(8)}${returnCode}`
