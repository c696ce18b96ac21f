import { $getRoleIndex, hasRole } from '@/core/session/role'

/** Whether the user may see margins and what goods went for before; `withoutRight` asks only for his role. */
export const seesFormerPrices = (withoutRight = false): boolean =>
  $getRoleIndex() !== 1 && (withoutRight || hasRole({ role: 'CustomRatePriceShow', page: 'lhtAppCustom' }))
