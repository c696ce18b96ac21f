import { createHash, createHmac, randomBytes } from 'node:crypto'

/** Shared with the app: it is hashed together with every password. */
const salt = process.env.VITE_PASSWORD_SALT ?? 'Lht#2019!Muxi$7'

export const md5 = (text: string) => createHash('md5').update(text).digest('hex')

/** The digest that the app sends in place of a password, given the password's own digest. */
export const salted = (passwordDigest: string) => md5(passwordDigest + salt)

/** Known to this server alone, until it ends. */
const secret = randomBytes(32)

/** Goes with an address that works without a login, so that nobody can guess another one. */
export const sealOf = (text: string) => createHmac('sha256', secret).update(text).digest('hex').slice(0, 16)

/** The address of a file that opens with its seal only. */
export const sealed = (path: string) => `${path}?seal=${sealOf(path)}`
