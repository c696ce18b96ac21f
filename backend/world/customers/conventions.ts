import type { Customer } from './customers.ts'

/** Who has yet to agree to the convention on electronic qualifications, without which nobody can order. */
const undecided = ['b1021']

export const hasAgreed = ({ buyersId }: Pick<Customer, 'buyersId'>) => !undecided.includes(buyersId)
