const largest = 5 * 1024 * 1024

export const extensionOf = (name: string) => name.split('.').pop()!.toLowerCase()

/** Why chosen pictures are not taken. The first one's size speaks for all; the server judges the others. */
export function refusal(files: Pick<File, 'name' | 'size'>[], extensions: string[]): string | undefined {
  if (files[0] && files[0].size > largest)
    return '图片最大不能超过5M'
  if (files.some(({ name }) => !extensions.includes(extensionOf(name))))
    return `仅支持${extensions.join('、')}格式的图片`
}
