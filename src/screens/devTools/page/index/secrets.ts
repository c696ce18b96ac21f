const secret = '[\\w-]*(?:token|password|passwd|ticket|secret)[\\w-]*'
const inJson = new RegExp(`("${secret}"\\s*:\\s*)(?:"(?:[^"\\\\]|\\\\.)*"|[^,}\\]\\s]+)`, 'gi')
const inAddress = new RegExp(`([?&]${secret}=)[^&#\\s"]+`, 'gi')

const mask = '******'

/** Hides passwords and tokens, also the present `token`, from anybody who sees the screen or a picture of it. */
export function withoutSecrets(text: string, token: string): string {
  const masked = text.replace(inJson, `$1"${mask}"`).replace(inAddress, `$1${mask}`)
  return token ? masked.replaceAll(token, mask) : masked
}
