/*
 * Lets a salesman list, open and answer the complaints of his own customers. The routes reach
 * complaints through ownComplaints, which narrows the world's list to his customers, so a
 * complaint of anybody else is answered as if it did not exist.
 */
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import type { ComplaintReply } from '../../../src/records/customers/complaint.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, ownCustomers } from '../../caller.ts'
import { addStep, complaintRecord, complaints as kept, openComplaint } from '../../world/customers/complaints.ts'

/** What the salesman's customers complain about. */
export const complaints = family()

function ownComplaints(c: Context<Env>) {
  // The ids are put in a set once, so that each complaint needs just one lookup.
  const customers = new Set(ownCustomers(c).map(customer => customer.buyersId))
  return c.get('world').of(kept).filter(complaint => customers.has(complaint.buyersId))
}

const complaintAsked = (c: Context<Env>, complaintId?: string) =>
  ownComplaints(c).find(complaint => complaint.complaintId === complaintId) ?? refuse('1', '投诉不存在')

complaints.post('/lht/complaint/pageComplaintList', async (c) => {
  const page = pageOf(ownComplaints(c), await bodyOf<PageQuery>(c))
  return ok({ ...page, records: page.records.map(complaint => complaintRecord(c.get('world'), complaint)) })
})

complaints.get('/lht/complaint/getComplaintInfo', c =>
  ok(openComplaint(c.get('world'), complaintAsked(c, c.req.query('complaintId')))))

complaints.post('/lht/complaint/replyComplaint', async (c) => {
  const { complaintId, replyContent } = await bodyOf<ComplaintReply>(c)
  const complaint = complaintAsked(c, complaintId)
  // Checked after the complaint is found and before the step is added, so a blank reply changes
  // nothing.
  if (!replyContent?.trim()) refuse('1', '回复不能为空')
  // The operation is fixed here, whatever operateType the body holds, and the text is kept
  // untrimmed.
  addStep(complaint, { operator: caller(c).account.loginId, operation: 'ACCEPT_REPLY', complaintPath: 'COMPANY', replyContent }, true)
  return ok()
})
