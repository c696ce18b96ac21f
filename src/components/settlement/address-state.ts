import type { BuyersReceiverAddr } from '@/records/customers/customer'
import type { Settlement } from '@/records/cart/settlement'

/** Whether goods can be sent to the address in force. One that is not in the customer's list is taken for granted. */
export const isAddressValid = ({ receiverAddrList, buyersReceiverAddrId }: Pick<Settlement, 'receiverAddrList' | 'buyersReceiverAddrId'>) =>
  receiverAddrList?.find(address => address.buyersReceiverAddrId === buyersReceiverAddrId)?.isCheck !== 'N'

/** Whether the customer may have goods sent to this address. Addresses that promoters see don't carry the mark. */
export const isChoosable = ({ isCheck }: Pick<BuyersReceiverAddr, 'isCheck'>, byPromoter: boolean) =>
  isCheck === 'Y' || (byPromoter && !isCheck)

export const hasApprovedAddress = ({ receiverMobile, buyersReceiverAddrId }: Pick<Settlement, 'receiverMobile' | 'buyersReceiverAddrId'>) =>
  Boolean(receiverMobile && buyersReceiverAddrId)

export const unapprovedAddress = '您的地址未审核通过，请联系管理员'
export const expiredAddress = '该地址已过期暂不支持下单，请选择其他地址'
