/*
 * Lets an operator list complaints, open one for a customer and add steps to it. A complaint holds
 * no state of its own: `statusOf` works it out whenever one is shown, so a change is made by
 * adding a step.
 */
import type { Complaint } from '../world/customers/complaints.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { addStep, complaints as kept, statusOf } from '../world/customers/complaints.ts'

export const complaints = family()

const shown = (complaint: Complaint) => ({ complaintId: complaint.complaintId, buyersId: complaint.buyersId, state: statusOf(complaint) })

complaints.get('/complaints', c => ok(c.get('world').of(kept).map(shown)))

complaints.post('/complaints', async (c) => {
  const { buyersId = '', text = '请尽快处理。' } = await bodyOf<{ buyersId: string, text: string }>(c)
  const world = c.get('world')
  // Steps later look up the customer's name without a check, so a complaint needs a customer who
  // exists.
  if (!world.customers.has(buyersId)) refuse('1', '没有这个客户')
  const complaint: Complaint = {
    complaintId: `ts${Date.now()}`,
    buyersId,
    created: Date.now(),
    complaintType: '服务问题',
    typeDesc: '其他',
    complaintDesc: text,
    pictures: [],
    isSeen: false,
    steps: [],
  }
  // New complaints go to the front, so the list shows the latest first.
  world.of(kept).unshift(complaint)
  return ok(shown(complaint))
})

const steps = {
  accept: { operation: 'ACCEPT', complaintPath: 'PLATFORM' },
  transfer: { operation: 'TRANSFER', complaintPath: 'PLATFORM' },
  answer: { operation: 'ACCEPT_REPLY', complaintPath: 'BUYER' },
  close: { operation: 'CLOSE', complaintPath: 'BUYER' },
  expire: { operation: 'AUTO_CLOSE', complaintPath: 'PLATFORM' },
} as const

complaints.post(`/complaints/:id/:step{${Object.keys(steps).join('|')}}`, async (c) => {
  const world = c.get('world')
  const complaint = world.of(kept).find(complaint => complaint.complaintId === c.req.param('id')) ?? refuse('1', '没有这个投诉')
  const step = steps[c.req.param('step') as keyof typeof steps] // the pattern lets no other name pass
  const { text: replyContent = '' } = await bodyOf<{ text: string }>(c)
  // Steps on the `BUYER` path are signed with the customer's user name, the others with 平台客服. So
  // `close` bears the customer's name and `expire` does not.
  addStep(complaint, {
    ...step,
    operator: step.complaintPath === 'BUYER' ? world.customers.get(complaint.buyersId)!.userName : '平台客服',
    replyContent,
  })
  return ok(shown(complaint))
})
