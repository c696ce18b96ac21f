import type { ZoneAddress } from '@/records/zone-user'

const dayOf = (time?: string) => time?.split(' ')[0] ?? ''

/** How long an address can be used, and whether it cannot be used now; nothing for one without limits. */
export function addressValidity({ startTime, endTime, takeEffectType }: Pick<ZoneAddress, 'startTime' | 'endTime' | 'takeEffectType'>): { text: string, isOff: boolean } | undefined {
  if (!startTime && !endTime)
    return undefined
  if (takeEffectType === 'NO_START')
    return { text: `有效期始:${dayOf(startTime)}（待生效）`, isOff: true }
  const isOver = !takeEffectType || takeEffectType === 'FINISHED'
  return { text: `有效期至:${dayOf(endTime)}${isOver ? ' （已过期）' : ''}`, isOff: isOver }
}
