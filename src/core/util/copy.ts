import { copyText } from '@/platform/outside/clipboard'
import { $_msg } from './toast'

/** Through JSON: `structuredClone` refuses what Vue watches. */
export const deepCopy = <Value>(value: Value): Value =>
  value === undefined ? value : JSON.parse(JSON.stringify(value))

/** Copies a text, or one that is still being fetched. When it can't be fetched, whoever fetches it has told the user. */
export async function $copyEnterFp(text: string | Promise<string>, copied = '复制成功'): Promise<void> {
  const outcome = copyText(text).then(() => copied, () => '复制失败')
  if (await Promise.resolve(text).then(() => true, () => false))
    await $_msg(await outcome)
}
