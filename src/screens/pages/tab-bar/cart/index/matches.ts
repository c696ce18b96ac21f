import type { ShoppingCartItem } from '@/records/cart/cart'

/** The lines that hold goods of this name or number, with what belongs to the same add-on activity. */
export function matchingLines(lines: ShoppingCartItem[], text: string): ShoppingCartItem[] {
  const names = ({ drugNm, productCode }: ShoppingCartItem) => [drugNm, productCode].some(field => field?.includes(text))
  const found = lines.filter(line => names(line) || line.itemDetailList?.some(names))
  const activities = new Set(found.filter(line => line.activityType === 'ADDITIONAL_ACTIVITY').map(line => line.activityId))
  return lines.filter(line => found.includes(line) || activities.has(line.activityId))
}
