const secret = '[\\w-]*(?:token|password|passwd|ticket|secret)[\\w-]*'
const inJson = new RegExp(`("${secret}"\\s*:\\s*)(?:"(?:[^"\\\\]|\\\\.)*"|[^,}\\]\\s]+)`, 'gi')
const inAddress = new RegExp(`([?&]${secret}=)[^&#\\s"]+`, 'gi')

const mask = '******'

/** Whoever looks over the shoulder, or gets a picture of the screen, must not get into the account. `token` is the one in use. */
export function withoutSecrets(text: string, token: string): string {
  const masked = text.replace(inJson, `$1"${mask}"`).replace(inAddress, `$1${mask}`)
  return token ? masked.replaceAll(token, mask) : masked
}
