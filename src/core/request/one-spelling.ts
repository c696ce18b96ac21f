import { toFixed } from '../util/amount'

/** Fields with one of these names, or with one that ends so. */
const named = (names: string, endings: string) => new RegExp(`^(?:${names})$|(?:${endings})$`)

/** What is only compared, dialled or shown: ids, codes, states, lots, rates, and what may be pieces or yuan. Some names hold several. */
const isText = named(
  'id|key|code|type|status|is[A-Z].*|inputTax|outputTax|collectOrderAmount',
  '(?:Id|Key|No|Code|CODE|Type|Status|Stat|Flag|Lock)(?:s|List)?|[bB]atch(?:Number)?|[mM]obile|[pP]hone(?:Num)?',
)

const isAmount = named(
  'gwjList|balance|availableCredit|overdueOrderTotal|salesTarget',
  '(?:[aA]mount(?:Difference)?|[pP]rice|[rR]ec[mM]oney|[sS]ubtotal|Charge|Cost|[tT]ax)(?:List)?',
)

/** What was sold or earned, how much that is in percent, credit, and freight. Here 0 is a figure like any other. */
const isFigure = named(
  'todaySales|monthSales|salesDifference|yield|grossProfitRate|serviceCharge|totalAmount|paymentAmount|refundAmount'
  + '|credit|canUseCredit|oweMoney',
  '(?:[oO]rder|[pP]roduct)(?:Cash)?Amount(?:Difference|Year|Month|Day)?|[fF]reightAmount|Growth',
)

/** What is counted or measured. Other names with "Num" or "Total" may be numbers of papers. */
const isNumber = named(
  'quantity|count|total|stock|num|days|frequency|order|msgTy|groupLevel|minRate|agentGrossProfitRate|latitude|longitude|paymentTime'
  + '|distributionNum|startNum|useValidDay|waitApprove|waitStockIn|sales|terminalSales|lastMonthSales|last3MonthAvgSales'
  + '|salesNum|arrivalNum|satisfyNum|shipNumber|erpLastNum|WAIT_APPROVE|EDITING|EXCEPTION',
  'Qua?ntity|Count|Multiple|Coefficient|Stock|[pP]ackTotal|(?:Activity|Buy|Redemption|shopping)Num|Timestamp',
)

const asNumber = (text: string) => text.trim() && Number.isFinite(Number(text)) ? Number(text) : text

function spelled(name: string, value: unknown, keepsNull: boolean) {
  const isCounted = isNumber.test(name) && !isText.test(name)
  if (value === '' && !keepsNull && (isCounted || isFigure.test(name) || isAmount.test(name)))
    return null
  if (typeof value === 'string')
    return isCounted ? asNumber(value) : value
  if (typeof value !== 'number')
    return value
  // A `value` is a code, such as a kind of licence, save in the figures of charts, which keep their null.
  if (isText.test(name) || (name === 'value' && !keepsNull))
    return String(value)
  // Pages take the number 0 for nothing, such as nothing missing to a coupon, but the text "0.00" for an amount.
  return !keepsNull && (isFigure.test(name) || (value && isAmount.test(name))) ? toFixed(value, Infinity) : value
}

/**
 * The server sends null for what a record has not, or leaves it out, and writes numbers as such or as text, as it likes. An amount
 * or a quantity that it has not may also be an empty text. Pages know only what is left out, so that their defaults hold for all,
 * and each name in one type, so that they can compare and count.
 */
export function inOneSpelling(data: unknown, keepsNull = false, listName = '') {
  if (!(data instanceof Object))
    return
  for (const [name, value] of Object.entries(data)) {
    if (value instanceof Object) {
      inOneSpelling(value, keepsNull, Array.isArray(value) ? listName || name : '')
      continue
    }
    const read = spelled(listName || name, value, keepsNull)
    if (read !== null)
      (data as Record<string, unknown>)[name] = read
    else if (!keepsNull && !Array.isArray(data))
      delete (data as Record<string, unknown>)[name] // its type says that it may be left out
  }
}

/** An answer that is a number by itself. An empty record in its place tells none. */
export const countIn = (data: unknown) => data instanceof Object ? undefined : spelled('count', data, false)

/** A question with a `pageNum` asks for a page of a list. Its answer always gets `records`, even when the server sends none. */
export const withRows = <Data>(data: Data, question: unknown): Data =>
  question instanceof Object && 'pageNum' in question && !Array.isArray(data)
    ? { ...data, records: (data as { records?: unknown[] } | null)?.records ?? [] }
    : data
