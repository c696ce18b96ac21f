/** What counts something. Other names with "Num" or "Total" may be numbers of papers, or amounts. */
const isCount = /^(?:quantity|count|stock|num|minRate)$|(?:Qua?ntity|Count|Multiple|Stock|[pP]ackTotal|ActivityNum|BuyNum|shoppingNum)$/

/** What is only compared, or dialled; some names hold several. */
const isText = /^id$|(?:Id|Code)(?:s|List)?$|(?:[mM]obile|[pP]hone(?:Num)?)$/

function spelled(name: string, value: unknown) {
  if (typeof value === 'string' && isCount.test(name) && value.trim() && Number.isFinite(Number(value)))
    return Number(value)
  return typeof value === 'number' && isText.test(name) ? String(value) : value
}

/**
 * The server sends null for what a record has not, or leaves it out, and writes numbers as such or as text, as it likes.
 * Pages know only what is left out, so that their defaults hold for both, counts as numbers, and ids and phones as texts.
 */
export function inOneSpelling(data: unknown, keepsNull = false, listName = '') {
  if (!(data instanceof Object))
    return
  for (const [name, value] of Object.entries(data)) {
    if (value instanceof Object)
      inOneSpelling(value, keepsNull, Array.isArray(value) ? name : '')
    else if (value !== null)
      (data as Record<string, unknown>)[name] = spelled(listName || name, value)
    else if (!keepsNull && !Array.isArray(data))
      delete (data as Record<string, unknown>)[name] // its type says that it may be left out
  }
}

/** Who has asked for a page of a list gets rows, if only none. */
export const withRows = <Data>(data: Data, question: unknown): Data =>
  question instanceof Object && 'pageNum' in question && !Array.isArray(data)
    ? { ...data, records: (data as { records?: unknown[] } | null)?.records ?? [] }
    : data
