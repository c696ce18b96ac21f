import { copyText } from '@/platform/outside/clipboard'
import { $_msg } from './toast'

/** By way of JSON, which also reads what Vue watches; `structuredClone` refuses that. */
export const deepCopy = <Value>(value: Value): Value =>
  value === undefined ? value : JSON.parse(JSON.stringify(value))

export async function $copyEnterFp(text: string, copied = '复制成功'): Promise<void> {
  const outcome = await copyText(text).then(() => copied, () => '复制失败')
  await $_msg(outcome)
}
