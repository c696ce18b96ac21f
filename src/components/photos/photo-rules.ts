/**
 * Tells why a picture is refused; size is looked at before kind, so only the first reason is
 * given.
 */
const largest = 5 * 1024 * 1024

export const extensionOf = (name: string) => name.split('.').pop()!.toLowerCase()

/** Why a chosen picture is not taken. */
export function refusal({ name, size }: Pick<File, 'name' | 'size'>, extensions: string[]): string | undefined {
  if (size > largest)
    return '图片最大不能超过5M'
  if (!extensions.includes(extensionOf(name)))
    return `仅支持${extensions.join('、')}格式的图片`
}
