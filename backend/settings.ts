/** Shared with the app: it is hashed together with every password. */
export const passwordSalt = 'Lht#2019!Muxi$7'
