const kinds = [/[A-Z]/, /[a-z]/, /[0-9]/, /[^A-Za-z0-9]/]

/**
 * At least eight characters of three kinds: capital and small letters, digits and everything else.
 * Blanks around it are no part of a password.
 */
export function isStrong(typed: string): boolean {
  const password = typed.trim()
  return password.length >= 8 && kinds.filter(kind => kind.test(password)).length >= 3
}
