/*
 * Shapes return tasks for display, as a short list entry or as a full page with bills, log and
 * approval steps. Everything is derived from the task's content and events when asked for, and the
 * task itself stays unchanged. Bills split the lines by purchaser, and the log repeats each event
 * for each bill.
 */
import type {
  OrderReturnTaskVo,
  ReturnStatCode,
  ReturnTaskApproveVo,
  ReturnTaskItem,
  SalesReturnBillVo,
} from '../../../src/records/after-sales/return-task.ts'
import type { ReturnTask } from './return-tasks.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'
import { timeText } from '../time.ts'

/**
 * A draft needs a name here but has no entry in doneBefore, because events only record the states
 * after it.
 */
const stateNames: Record<ReturnTask['state'], string> = { DRAFT: '草稿', EXAMINE: '销退审核', PICKED: '取件', STORAGE: '入库', FINISH: '完成' }

/** What had been done when a task entered a state. */
const doneBefore: Record<ReturnStatCode, string> = { EXAMINE: '已提交', PICKED: '审核通过', STORAGE: '已取件', FINISH: '已入库' }

const creatorOf = ({ salesmen }: World, { salesmanId }: ReturnTask) =>
  salesmen.find(salesman => salesman.salesmanId === salesmanId)?.salesmanName ?? ''

export function taskItem(world: World, task: ReturnTask): ReturnTaskItem {
  const lines = task.content.detailVoList ?? []
  // One group for each product code, in order of first appearance. Two batches of a product with 3
  // and 2 pieces become one entry with 2 batches and 5 pieces.
  const goods = [...new Set(lines.map(line => line.productCode))].map(code => lines.filter(line => line.productCode === code))
  return {
    orderReturnTaskId: task.taskId,
    buyersNm: task.content.buyersNm ?? '',
    orderStatusName: stateNames[task.state],
    detailVoList: goods.map(same => ({
      productNm: same[0]!.productNm,
      batchNumber: new Set(same.map(line => line.batch)).size,
      returnNum: sum(same, line => line.returnNum),
    })),
    returnNumber: sum(lines, line => line.returnNum),
    updateTime: timeText(task.updated),
    createUserName: creatorOf(world, task),
  }
}

function billsOf({ taskId, content: { detailVoList = [] } }: ReturnTask): SalesReturnBillVo[] {
  // Lines without a purchaser share the empty name. The filter below needs the same fallback, or
  // their bill would have no lines and lines[0] would fail.
  const purchasers = [...new Set(detailVoList.map(line => line.purchaserName ?? ''))]
  return purchasers.map((purchaserName, index) => {
    const lines = detailVoList.filter(line => (line.purchaserName ?? '') === purchaserName)
    // The bill's number ends in its position: the second purchaser of task x1001 gets XT10012.
    // Rearranged lines can therefore change which bill bears which number.
    return {
      fetchDtlId: `XT${taskId.slice(1)}${index + 1}`,
      purchaserName,
      transferGoodName: lines[0]!.transferGoodName ?? '',
      detailVoList: lines,
    }
  })
}

function approvalOf(world: World, task: ReturnTask): ReturnTaskApproveVo[] {
  // Events are read by position: the first is the submission, the second the approval, as
  // advanceTask leads from EXAMINE to PICKED before anything else. A draft has none and yields no
  // steps.
  const [started, approved] = task.events
  if (!started) return []
  const step = (order: number, fields: Partial<ReturnTaskApproveVo>): ReturnTaskApproveVo =>
    ({ order, isApproved: 'N', approveNode: '', approveAction: '', approveReason: '', approve: '', approveTime: '', ...fields })
  const node = { approveNode: '销售退货审核', approve: '售后主管' }
  // After submission alone there are two steps, the second still marked N; approval fills that one
  // in and adds the end node.
  return [
    step(0, { isApproved: 'Y', approve: creatorOf(world, task), approveTime: timeText(started.time) }),
    step(1, approved ? { ...node, isApproved: 'Y', approveAction: '同意', approveTime: timeText(approved.time) } : node),
    ...approved ? [step(2, { isApproved: '', approveNode: 'End' })] : [],
  ]
}

export function taskDetail(world: World, task: ReturnTask): OrderReturnTaskVo {
  // The pictures are taken out of the content because the page gets them under another name.
  const { pictIdS = '', ...content } = task.content
  const bills = billsOf(task)
  // The content is spread first so that the fields below win over any of the same name. With 2
  // bills and 3 events the log has 6 rows, newest event first.
  return {
    ...content,
    orderReturnTaskId: task.taskId,
    orderStatusName: stateNames[task.state],
    picUrl: pictIdS,
    isPrompt: 'N',
    pageVoList: task.state === 'DRAFT' ? [] : bills,
    operateList: task.events.toReversed().flatMap(({ state, time }) =>
      bills.map(bill => ({ operateStatus: doneBefore[state], operateTime: timeText(time), returnCode: bill.fetchDtlId }))),
    approveVoList: approvalOf(world, task),
  }
}
