import { createHash } from 'node:crypto'

/** Shared with the app: it is hashed together with every password. */
const salt = 'Lht#2019!Muxi$7'

export const md5 = (text: string) => createHash('md5').update(text).digest('hex')

/** The digest that the app sends in place of a password, given the password's own digest. */
export const salted = (passwordDigest: string) => md5(passwordDigest + salt)

/** Goes with an address that works without a login, so that nobody can guess another one. */
export const sealOf = (text: string) => salted(md5(text)).slice(0, 16)
