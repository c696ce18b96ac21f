/*
 * Lists return tasks, moves one along by a named step, and makes up labels for returned parcels.
 * The steps change a task of the world, while a label is only answered and not stored here.
 */
import type { TaskStepName } from '../world/after-sales/return-tasks.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { organisationOf } from '../world/people/organisations.ts'
import { advanceTask, returnTasks as tasks, taskStepNames } from '../world/after-sales/return-tasks.ts'
import { labelText } from '../world/after-sales/return-terms.ts'

export const returnTasks = family()

// buyersNm is lifted out of the task's content, the rest of which is left out.
returnTasks.get('/return-tasks', c =>
  ok(c.get('world').of(tasks).map(({ taskId, salesmanId, state, content: { buyersNm } }) => ({ taskId, salesmanId, state, buyersNm }))))

returnTasks.post(`/return-tasks/:id/:step{${taskStepNames.join('|')}}`, (c) => {
  const world = c.get('world')
  const task = world.of(tasks).find(task => task.taskId === c.req.param('id')) ?? refuse('1', '没有这个退货任务')
  advanceTask(world, task, c.req.param('step') as TaskStepName) // the pattern lets no other name pass
  return ok({ taskId: task.taskId, state: task.state })
})

returnTasks.post('/return-labels', async (c) => {
  const { orgId = '1001' } = await bodyOf<{ orgId: string }>(c)
  // The code is TH followed by the current time in milliseconds, and the same code goes into the
  // label's text.
  const returnCode = `TH${Date.now()}`
  return ok({ returnCode, text: labelText(organisationOf(orgId).merchantCode, returnCode) })
})
