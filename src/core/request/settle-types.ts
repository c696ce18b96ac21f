const isId = (name: string) => /(?:^id|Id|Code)(?:s|List)?$/.test(name)
const isFigure = (name: string) => /(?:^q|Q)uantity$|Multiple$|Stock$|^minRate$|^maxBuyNum$/.test(name)

/**
 * Some servers send as a number here what is a text there. Pages rely on the types of the records: ids and codes are texts,
 * so that they can be compared, and quantities are numbers.
 */
export function settleTypes(data: unknown, holdsIds = false) {
  if (!(data instanceof Object))
    return
  const fields = data as Record<string, unknown>
  for (const [name, value] of Object.entries(fields)) {
    if (typeof value === 'number') {
      if (holdsIds || isId(name))
        fields[name] = String(value)
    }
    else if (typeof value === 'string') {
      if (isFigure(name) && String(Number(value)) === value)
        fields[name] = Number(value)
    }
    else {
      settleTypes(value, Array.isArray(value) && isId(name))
    }
  }
}
