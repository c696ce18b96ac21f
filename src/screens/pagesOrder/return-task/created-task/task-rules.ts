import type { LicensePicture } from '@/records/app/picture'
import type {
  OrderReturnTaskDetailVo,
  ReturnPickupAddressVo,
  ReturnTaskContent,
  ReturnTaskPromptVo,
  ReturnTaskSaveVo,
} from '@/records/after-sales/return-task'
import { filedPicture } from '@/components/photos/filed-picture'

/** What is filled in, and found again in a draft. */
const fields = ['returnCode', 'cases', 'buyersId', 'buyersNm', 'returnReason', 'reason', 'wayCode', 'orderReturnTaskId'] as const

/** The head of a task while it is filled in: a field is there once it has been set. */
export type TaskForm = Partial<Pick<ReturnTaskSaveVo, typeof fields[number] | 'wayCodeName'>>

/** The parts of the page that the user may have to be led to; a line is named by its `lno`. */
export type Place = 'customer' | 'cases' | 'goods' | 'code' | 'reason' | 'carrier' | `line-${string}`

/** The first thing that keeps a task from being submitted. */
export function missingIn(form: TaskForm, lines: OrderReturnTaskDetailVo[]): { text: string, place: Place } | undefined {
  if (!form.buyersId)
    return { text: '请选择客户', place: 'customer' }
  if (!form.cases)
    return { text: '请填写退货总箱数', place: 'cases' }
  if (!lines.length)
    return { text: '请选择退货品种', place: 'goods' }
  const unexplained = lines.find(line => !line.returnReason)
  if (unexplained)
    return { text: '请选择品种退货原因', place: `line-${unexplained.lno}` }
  if (!form.returnCode)
    return { text: '请扫码添加退货追踪码', place: 'code' }
  if (!form.returnReason)
    return { text: '请选择退货原因', place: 'reason' }
  if (!form.wayCode)
    return { text: '请选择承运方式', place: 'carrier' }
}

/** The newest line first. A line that was there already begins anew. */
export const withLine = (lines: OrderReturnTaskDetailVo[], added: OrderReturnTaskDetailVo) =>
  [added, ...lines.filter(line => line.lno !== added.lno)]

/** What is sent, to be submitted or kept as a draft. */
export function taskOf(
  form: TaskForm,
  lines: OrderReturnTaskDetailVo[],
  photos: LicensePicture[],
  address?: Partial<ReturnPickupAddressVo>,
) {
  const [shared, ...others] = new Set(lines.map(line => line.paydaysWay))
  return {
    ...form,
    detailVoList: lines,
    pictIdS: photos.map(({ url }) => url).join(),
    receiverName: address?.receiverName,
    receiverMobile: address?.receiverMobile,
    address: address?.address,
    deliveryAddressId: address?.deliveryAddressId,
    paydaysWay: (!others.length && shared) || address?.paydaysWay,
  }
}

/** From their addresses, joined by ",". */
const draftPhotos = (picUrl?: string): LicensePicture[] => picUrl ? picUrl.split(',').map(url => filedPicture(url)) : []

export const readDraft = (draft: ReturnTaskContent) => ({
  form: Object.fromEntries(fields.map(name => [name, draft[name]])) as TaskForm,
  lines: draft.detailVoList ?? [],
  photos: draftPhotos(draft.picUrl),
})

/** Whether the server has taken lines out, or wants persons for them. Other refusals leave the lines as they are. */
export const changesLines = (prompt: ReturnTaskPromptVo['promptStatue']) => [0, 2].includes(Number(prompt ?? -1))

interface Message { title: string, content: string }

export const shortage = (goods = ''): Message =>
  ({ title: '提示', content: `以下商品可退货数量不足，将自动删除，你可以重新选择退货商品：\n${goods}` })

/** What the user is told of a submission; nothing where the success speaks for itself. */
export function messageOf({ isSuccess, isPrompt, promptStatue, promptProduct = '' }: ReturnTaskPromptVo): Message | undefined {
  const prompt = isPrompt === 'Y' ? Number(promptStatue) : undefined
  if (isSuccess === 'Y')
    return prompt === 1 ? { title: '提示', content: `退货任务创建成功，但以下品种退货送审失败，请在英克系统中手动重新送审。\n${promptProduct}` } : undefined
  switch (prompt) {
    case 0: return shortage(promptProduct)
    case 2: return { title: '保存失败', content: '退货商品采购员失效，\n需重新选择采购员和转货员。' }
    case 3: return { title: '保存失败', content: '召回品种和非召回品种不能同时发起退货，请拆分提交退货任务。' }
    default: return { title: '保存失败', content: promptProduct || '退货任务未提交成功，请检查后重试。' }
  }
}
