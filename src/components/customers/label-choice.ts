import type { CustomerLabelVo } from '@/records/customers/customer-detail'

/** Labels of one customer, and of the catalogue. */
export const mostChosen = 3
export const mostLabels = 10

const isIn = (labels: readonly CustomerLabelVo[], { labelId }: CustomerLabelVo) => labels.some(label => label.labelId === labelId)

/** The labels after a tap on one of them; nothing when there is no room for it. */
export function tapLabel(chosen: readonly CustomerLabelVo[], label: CustomerLabelVo): CustomerLabelVo[] | undefined {
  if (isIn(chosen, label))
    return chosen.filter(({ labelId }) => labelId !== label.labelId)
  return chosen.length < mostChosen ? [...chosen, label] : undefined
}

/** A label that has left the catalogue cannot be seen, so it must not count either. */
export const stillOffered = (chosen: readonly CustomerLabelVo[], catalogue: readonly CustomerLabelVo[]) =>
  chosen.filter(label => isIn(catalogue, label))

/** How the server is told of them. */
export const portraitOf = (labels: readonly CustomerLabelVo[]) => labels.map(label => label.labelId).join(',')
