export const terminationReasons = ['补点计划', '资质过期', '超账期或额度不足', '其他'] as const

/** Why an order or some of its lines will not be delivered: one of the usual reasons, and what the salesman adds to it. */
export interface Termination {
  reason: typeof terminationReasons[number]
  text: string
}

export const usualTermination = (): Termination => ({ reason: terminationReasons[0], text: '' })

/** "其他" alone says nothing. */
export const saysWhy = ({ reason, text }: Termination) => reason !== '其他' || text.trim() !== ''

/** As the server keeps it. */
export const terminationText = ({ reason, text }: Termination) => reason + text.trim()
