import type { ReturnStatCode, ReturnTaskSaveVo } from '../../../src/records/after-sales/return-task.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { putBack } from '../goods/stock.ts'
import { subject } from '../subject.ts'

/** Goods that a salesman has fetched from a customer: a draft of his, or a task on its way. */
export interface ReturnTask {
  taskId: string
  orgId: string
  salesmanId: string
  state: 'DRAFT' | ReturnStatCode
  content: Partial<ReturnTaskSaveVo>
  updated: number
  /** When it entered each state. */
  events: { state: ReturnStatCode, time: number }[]
}

export const returnTasks = subject<ReturnTask[]>()

/** The order's line that a sales line belongs to. */
export function findSalesLine({ orders }: World, lno = ''): { order: Order, place: number, sold: number } | undefined {
  const [number, line] = lno.split('-')
  for (const order of orders.values()) {
    const document = order.salesDocuments.find(document => document.number === number)
    const sold = document?.quantities[Number(line) - 1]
    if (sold) return { order, place: Number(line) - 1, sold }
  }
}

/** Pieces of an order's line that are on their way back by a task. */
export function piecesInTasks(world: World, order: Order, place: number) {
  const numbers = order.salesDocuments.map(document => `${document.number}-${place + 1}`)
  const lines = world.of(returnTasks).filter(task => task.state !== 'DRAFT').flatMap(task => task.content.detailVoList ?? [])
  return lines.reduce((total, line) => numbers.includes(line.lno) ? total + line.returnNum : total, 0)
}

export function enterTaskState(task: ReturnTask, state: ReturnStatCode, time = Date.now()) {
  task.state = state
  task.updated = time
  task.events.push({ state, time })
}

/** What the offices and the carrier do: from which state, and to which. */
const steps = { 'approve': ['EXAMINE', 'PICKED'], 'pick-up': ['PICKED', 'STORAGE'], 'stock-in': ['STORAGE', 'FINISH'] } as const

export type TaskStepName = keyof typeof steps

export const taskStepNames = Object.keys(steps) as TaskStepName[]

export function advanceTask(world: World, task: ReturnTask, name: TaskStepName) {
  const [from, to] = steps[name]
  if (task.state !== from) refuse('1', `退货任务状态为 ${task.state}，不能执行 ${name}`)
  if (name === 'stock-in') {
    for (const { lno, returnNum } of task.content.detailVoList ?? []) {
      const found = findSalesLine(world, lno)
      if (found) putBack(world, found.order.lines[found.place]!, returnNum)
    }
  }
  enterTaskState(task, to)
}
