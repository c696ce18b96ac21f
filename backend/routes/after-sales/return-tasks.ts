/*
 * Takes a salesman's return task from the goods on offer through draft and submission to the lists
 * and details he follows it by. Drafts and submitted tasks share one list in the world and differ
 * by their state. tasksInView cuts that list down to what the caller may see, and listing, details
 * and removal all start from it. Writing goes through keepDraft and submitTask, which get the
 * author from authorOf and not from the request.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { ReturnSalesCondition, ReturnTaskCondition, ReturnTaskSaveVo } from '../../../src/records/after-sales/return-task.ts'
import type { Env } from '../../caller.ts'
import type { ReturnTask } from '../../world/after-sales/return-tasks.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family } from '../../caller.ts'
import { staffOf } from '../../world/customers/customers.ts'
import { returnableSales } from '../../world/after-sales/return-goods.ts'
import { employees } from '../../world/after-sales/return-lines.ts'
import { taskDetail, taskItem } from '../../world/after-sales/return-records.ts'
import { dropUnreturnable, keepDraft, reviewedByHand, submitTask } from '../../world/after-sales/return-submission.ts'
import { returnTasks as tasks } from '../../world/after-sales/return-tasks.ts'
import { carrierWaysOf, pickupAddresses, returnReasons } from '../../world/after-sales/return-terms.ts'

/** Goods that salesmen fetch from customers. */
export const returnTasks = family()

const authorOf = (c: Context<Env>) => ({ orgId: caller(c).session.orgId, salesmanId: caller(c).account.salesmanId })

/** The caller's own drafts, and the tasks of his team. */
function tasksInView(c: Context<Env>): ReturnTask[] {
  // The organisation is that of the session, so tasks filed under another one stay hidden even
  // from their author. filter and toSorted make new arrays and leave the world's list in its
  // order; the task updated last comes first.
  const { orgId, salesmanId } = authorOf(c)
  const staff = staffOf(c.get('world'), salesmanId)
  return c.get('world').of(tasks)
    .filter(task => task.orgId === orgId && (task.state === 'DRAFT' ? task.salesmanId === salesmanId : staff.includes(task.salesmanId)))
    .toSorted((one, other) => other.updated - one.updated)
}

/**
 * Finds drafts and submitted tasks alike, so a handler meant for one of them must test the state
 * itself.
 */
const taskOf = (c: Context<Env>, id = '') => tasksInView(c).find(task => task.taskId === id) ?? refuse('1', '没有这个退货任务')

/**
 * One hit is enough, and capitals do not matter. An empty search fits any text that exists, but an
 * undefined text fits nothing, so a row with undefined texts only is dropped even without a
 * search.
 */
const includes = (texts: (string | undefined)[], search = '') =>
  texts.some(text => text?.toLowerCase().includes(search.trim().toLowerCase()))

returnTasks.post('/orderReturnTask/pageOrderReturnTask', async (c) => {
  const query = await bodyOf<PageQuery<ReturnTaskCondition>>(c)
  const { searchProduct, searchBuyers, returnStatCode = 'ALL', isMyCreate } = query.condition ?? {}
  const world = c.get('world')
  // ALL means any state but DRAFT, as drafts are removed first. A task without lines is left out
  // even when no product is searched for, because some yields false on an empty list.
  const found = tasksInView(c).filter(({ state, salesmanId, content: { buyersId = '', buyersNm, detailVoList = [] } }) => state !== 'DRAFT'
    && (returnStatCode === 'ALL' || state === returnStatCode)
    && (isMyCreate !== 'Y' || salesmanId === caller(c).account.salesmanId)
    && includes([buyersNm, world.customers.get(buyersId)?.buyersNo], searchBuyers)
    && detailVoList.some(line => includes([line.productNm, line.productCode], searchProduct)))
  const page = pageOf(found, query)
  return ok({ ...page, records: page.records.map(task => taskItem(world, task)) })
})

returnTasks.get('/orderReturnTask/findOrderReturnTaskDetail', (c) => {
  const world = c.get('world')
  const task = taskOf(c, c.req.query('orderReturnTaskId'))
  // A draft is tested against what can still be returned, a submitted task for what needs a review
  // by hand. This runs before taskDetail, so whatever it may change in the task already shows in
  // the details.
  const prompt = task.state === 'DRAFT'
    ? { promptStatue: 0, promptProduct: dropUnreturnable(world, task) }
    : { promptStatue: 1, promptProduct: reviewedByHand(world, task) }
  // An empty promptProduct spreads to nothing and leaves the details as they are; otherwise
  // isPrompt and the two prompt fields are laid over them.
  return ok({ ...taskDetail(world, task), ...prompt.promptProduct && { isPrompt: 'Y', ...prompt } })
})

returnTasks.get('/orderReturnTask/getDictDataReturnReason', () => ok(returnReasons))

returnTasks.get('/orderReturnTask/refundOrderTaskBuyersAddress', c => ok(pickupAddresses(customerOf(c))))

returnTasks.get('/orderReturnTask/getCarrierWayList', c => ok(carrierWaysOf(customerOf(c))))

returnTasks.post('/orderReturnTask/refundOrderTaskEmployee', async (c) => {
  const query = await bodyOf<PageQuery<{ purchaserCode: string }>>(c)
  // The search field is named after the code, but it finds employees by name as well.
  return ok(pageOf(
    employees.filter(employee => includes([employee.purchaserCode, employee.employeeName], query.condition?.purchaserCode)),
    query,
  ))
})

returnTasks.post('/orderReturnTask/pageOrderReturnTaskProduct', async (c) => {
  const query = await bodyOf<PageQuery<ReturnSalesCondition>>(c)
  // The buyersId that customerOf settles on is spread last, so it replaces whatever the condition
  // carried.
  const { buyersId } = customerOf(c, query.condition?.buyersId)
  return ok(pageOf(returnableSales(c.get('world'), { ...query.condition, buyersId }), query))
})

returnTasks.post('/orderReturnTask/findOrderReturnTaskDraftList', c =>
  ok(tasksInView(c).filter(task => task.state === 'DRAFT').map(task => taskItem(c.get('world'), task))))

returnTasks.get('/orderReturnTask/removeOrderReturnTaskDraft', (c) => {
  const draft = taskOf(c, c.req.query('orderReturnTaskDraftId'))
  // Must come before the removal, since taskOf finds submitted tasks too. indexOf then works by
  // identity: the filtered view holds the very objects of the world's list.
  if (draft.state !== 'DRAFT') refuse('1', '退货任务已提交，不能删除')
  const all = c.get('world').of(tasks)
  all.splice(all.indexOf(draft), 1)
  return ok()
})

returnTasks.post('/orderReturnTask/addOrderReturnTaskDraft', async (c) => {
  // No customer is asked for at this point; the submission below does that.
  const { taskId } = keepDraft(c.get('world'), authorOf(c), await bodyOf<ReturnTaskSaveVo>(c))
  return ok({ orderReturnTaskId: taskId })
})

returnTasks.post('/orderReturnTask/addOrderReturnTask', async (c) => {
  const content = await bodyOf<ReturnTaskSaveVo>(c)
  // The result is not needed. The call stands first so that a refusal comes before anything is
  // submitted.
  customerOf(c, content.buyersId)
  return ok(submitTask(c.get('world'), authorOf(c), content))
})
