/*
 * Takes a salesman's return from draft to submission. Submitting first saves the content as a
 * draft, then removes lines that can't go back, checks who answers for the rest, and enters
 * EXAMINE only if nothing stands in the way. An early answer thus leaves a changed draft behind,
 * whose id and lines the caller receives to go on with. Tasks live in one list in the world and
 * are changed in place.
 */
import type { OrderReturnTaskDetailVo, ReturnTaskPromptVo, ReturnTaskSaveVo } from '../../../src/records/after-sales/return-task.ts'
import type { ReturnTask } from './return-tasks.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { isSpecialDrug } from '../goods/goods.ts'
import { unreturnable } from './return-goods.ts'
import { isEmployee } from './return-lines.ts'
import { enterTaskState, findSalesLine, returnTasks } from './return-tasks.ts'

type Content = Partial<ReturnTaskSaveVo>

interface Author { orgId: string, salesmanId: string }

/** Keeps a draft, the one that the content names or a new one. */
export function keepDraft(world: World, author: Author, { orderReturnTaskId, ...content }: Content): ReturnTask {
  const tasks = world.of(returnTasks)
  // The salesman has to match too, so the id of somebody else's task is answered like that of a
  // deleted draft.
  const known = tasks.find(task => task.taskId === orderReturnTaskId && task.salesmanId === author.salesmanId)
  if (orderReturnTaskId && !known) refuse('1', '草稿已删除')
  if (known && known.state !== 'DRAFT') refuse('1', '退货任务已提交，请勿重复提交')
  // A new number is one above the highest: x1001 in an empty list, x1005 after x1001 and x1004.
  // Counting the tasks instead could give a number twice.
  const task: ReturnTask = known ?? {
    ...author,
    taskId: `x${Math.max(1000, ...tasks.map(task => Number(task.taskId.slice(1)))) + 1}`,
    state: 'DRAFT',
    content,
    updated: 0,
    events: [],
  }
  // Content is replaced as a whole, not merged, so a field left out this time is gone from the
  // draft.
  Object.assign(task, { content, updated: Date.now() })
  if (!known) tasks.push(task)
  return task
}

const names = (lines: OrderReturnTaskDetailVo[]) => lines.map(line => line.productNm).join('、')

/** Lines of which too little is left are taken out, and named. */
export function dropUnreturnable(world: World, { content }: ReturnTask) {
  const lines = content.detailVoList ?? []
  const gone = unreturnable(world, lines, content.buyersId)
  // unreturnable hands back the very line objects it was given, which is why includes can find
  // them. The returned text is empty if nothing was dropped, and submitTask takes that as leave to
  // go on.
  content.detailVoList = lines.filter(line => !gone.includes(line))
  return names(gone)
}

/** Names the goods of a task whose review somebody has to begin by hand. */
export function reviewedByHand(world: World, { content }: ReturnTask) {
  return names((content.detailVoList ?? []).filter((line) => {
    const found = findSalesLine(world, line.lno)
    return found && isSpecialDrug(world.goods.get(found.order.lines[found.place]!.productId)!)
  }))
}

function assertComplete({ cases, returnCode, returnReason, wayCode, detailVoList = [] }: Content) {
  if (!Number(cases)) refuse('1', '请填写退货总箱数')
  if (!detailVoList.length) refuse('1', '请选择退货品种')
  if (new Set(detailVoList.map(line => line.lno)).size < detailVoList.length) refuse('1', '退货品种重复')
  if (detailVoList.some(line => !line.returnReason)) refuse('1', '请选择品种退货原因')
  if (!returnCode) refuse('1', '请扫码添加退货追踪码')
  if (!returnReason || !wayCode) refuse('1', '请选择退货原因和承运方式')
}

/** Submits a task. One that cannot go on as it is stays a draft, and the answer says why. */
export function submitTask(world: World, author: Author, content: Content): ReturnTaskPromptVo {
  // Incomplete content is refused before anything is saved, so an earlier draft keeps its old
  // content.
  assertComplete(content)
  const task = keepDraft(world, author, content)
  // The lines are read when the answer is made, so they show what has been dropped or cleared by
  // then. The code is compared with undefined because 0 is a prompt of its own.
  const answer = (isSuccess: 'Y' | 'N', promptStatue?: ReturnTaskPromptVo['promptStatue'], promptProduct = ''): ReturnTaskPromptVo =>
    ({
      isSuccess,
      isPrompt: promptStatue === undefined ? 'N' : 'Y',
      promptStatue,
      promptProduct,
      orderReturnTaskId: task.taskId,
      detailVoList: task.content.detailVoList!,
    })

  const gone = dropUnreturnable(world, task)
  // Dropping lines ends this attempt even if others remain; the shortened draft has to be
  // submitted anew.
  if (gone) return answer('N', 0, gone)
  const lines = task.content.detailVoList!
  // Recalled goods and others can't go in one task. The list isn't empty here, since dropping all
  // lines would have ended in the answer above.
  if (new Set(lines.map(line => line.isRecall)).size > 1) return answer('N', 3)
  const lost = lines.filter(line => !isEmployee(line.purchaserCode) || !isEmployee(line.transferGoodCode))
  // Both roles are cleared even if only one is unknown. These are the draft's own lines, so
  // submitting them again unchanged fails again until codes of known employees are filled in.
  for (const line of lost)
    Object.assign(line, {
      msgTy: 0,
      purchaserCode: undefined,
      purchaserName: undefined,
      transferGoodCode: undefined,
      transferGoodName: undefined,
    })
  if (lost.length) return answer('N', 2, names(lost))

  // From here on piecesInTasks counts these lines and keepDraft refuses to change the task, so
  // this comes after the last check.
  enterTaskState(task, 'EXAMINE')
  const byHand = reviewedByHand(world, task)
  // Special drugs don't stop the submission; the answer is still Y and merely names them.
  return byHand ? answer('Y', 1, byHand) : answer('Y')
}
