/*
 * Keeps the customers' complaints and turns them into records for a list and for the opened view.
 * The status is not stored: `statusOf` reads it from the steps, so `addStep` is what moves a
 * complaint on, and a closing step is the last one it takes. Opening a complaint changes it, since
 * that marks it as seen and its steps as read.
 */
import type { ComplaintInfo, ComplaintReplyStep, ComplaintVo } from '../../../src/records/customers/complaint.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { subject } from '../subject.ts'
import { timeText } from '../time.ts'

type Step = Pick<ComplaintReplyStep, 'operator' | 'operation' | 'complaintPath' | 'replyContent'>

export interface Complaint {
  complaintId: string
  buyersId: string
  created: number
  complaintType: string
  typeDesc: string
  complaintDesc: string
  /** None could be added when it came by phone. */
  pictures?: string[]
  /** The salesman has opened it. */
  isSeen: boolean
  steps: (Step & { time: number, isRead: boolean })[]
}

/** Newest first. */
export const complaints = subject<Complaint[]>()

export function statusOf({ steps }: Complaint): string {
  const done = steps.map(step => step.operation)
  // AUTO_CLOSE outranks CLOSE, and either counts wherever it stands among the steps. Without them,
  // a single step of another kind is enough for a complaint to be in progress.
  if (done.includes('AUTO_CLOSE')) return '自动关闭'
  if (done.includes('CLOSE')) return '已关闭'
  return done.length ? '处理中' : '待受理'
}

/** A closed complaint stays as it is. */
export function addStep(complaint: Complaint, step: Step, isRead = false) {
  if (['自动关闭', '已关闭'].includes(statusOf(complaint))) refuse('1', '投诉已关闭')
  complaint.steps.push({ ...step, isRead, time: Date.now() })
}

export const complaintRecord = (world: World, complaint: Complaint): ComplaintVo => ({
  complaintId: complaint.complaintId,
  newComplaintSign: complaint.isSeen ? 'N' : 'Y',
  complaintStatus: statusOf(complaint),
  complaintType: complaint.complaintType,
  typeDesc: complaint.typeDesc,
  complaintDesc: complaint.complaintDesc,
  createTime: timeText(complaint.created),
  buyersNm: world.customers.get(complaint.buyersId)!.buyersNm,
})

/** What the salesman sees when he opens it; from then on he has seen it. */
export function openComplaint(world: World, complaint: Complaint): ComplaintInfo {
  // Built before the marks below are set, so the first opening still shows the complaint as new
  // and its unread steps as unread. Step ids count from 1: the second step of c7 is c7-2.
  const info = {
    ...complaintRecord(world, complaint),
    picUrlList: complaint.pictures,
    complaintReplyStepList: complaint.steps.map(({ time, isRead, ...step }, index): ComplaintReplyStep =>
      ({ ...step, complaintReplyId: `${complaint.complaintId}-${index + 1}`, isRead: isRead ? 'Y' : 'N', operateTime: timeText(time) })),
  }
  complaint.isSeen = true
  for (const step of complaint.steps) step.isRead = true
  return info
}
