import { subject } from './subject.ts'

/** The goods whose restocking a user wants to hear of: productIds by loginId. */
export const follows = subject(() => new Map<string, Set<string>>())
