import { subject } from '../subject.ts'

/** Whether users find the price history right, by loginId and productId. */
export const priceOpinions = subject(() => new Map<string, boolean>())
