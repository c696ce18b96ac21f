/** When a customer last ordered, in two parts: what the server tells is a date, or how long ago it was. */
export function lastOrderParts(lastTimeDesc?: string): string[] {
  if (!lastTimeDesc)
    return ['未下单']
  return lastTimeDesc.includes('-') ? ['最近下单：', lastTimeDesc] : [lastTimeDesc, '前下单']
}
