import { copyText } from '@/platform/outside/clipboard'
import { $_msg } from './toast'

/** By way of JSON, which also reads what Vue watches; `structuredClone` refuses that. */
export const deepCopy = <Value>(value: Value): Value =>
  value === undefined ? value : JSON.parse(JSON.stringify(value))

/** Why a text on its way does not come has been told by whoever fetches it. */
export async function $copyEnterFp(text: string | Promise<string>, copied = '复制成功'): Promise<void> {
  const outcome = copyText(text).then(() => copied, () => '复制失败')
  if (await Promise.resolve(text).then(() => true, () => false))
    await $_msg(await outcome)
}
