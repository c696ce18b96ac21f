import type { BuyersReceiverAddr } from '@/records/customers/customer'

type Validity = Partial<Pick<BuyersReceiverAddr, 'takeEffectType' | 'startTime' | 'endTime'>>

const dateOf = (time?: string) => time?.split(' ')[0] ?? ''

/** From when or until when goods can be sent to an address, and whether that is a reason not to. */
export function addressValidity({
  takeEffectType,
  startTime,
  endTime,
}: Validity): { label: string, text: string, isBad: boolean } | undefined {
  if (!startTime && !endTime)
    return
  if (takeEffectType === 'NO_START')
    return { label: '有效期始:', text: `${dateOf(startTime)}（待生效）`, isBad: true }
  const isOver = !takeEffectType || takeEffectType === 'FINISHED'
  return { label: '有效期至:', text: `${dateOf(endTime)}${isOver ? ' （已过期）' : ''}`, isBad: isOver }
}
