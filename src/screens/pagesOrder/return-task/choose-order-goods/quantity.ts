/** Why a typed quantity cannot go back. */
export function quantityRefusal(typed: string, returnable: number): string | undefined {
  const quantity = Number(typed)
  if (!quantity)
    return '请输入退货数量'
  if (quantity > returnable)
    return '超过最大可退数量'
  return quantity < 0 ? '数量必须大于0' : undefined
}
