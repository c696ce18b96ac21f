import { subject } from '../subject.ts'

/** Push client ids by loginId. */
export const pushClients = subject(() => new Map<string, string>())
