/*
 * Follows one complaint through its life: entered and transferred by the operator, opened and
 * answered by the salesman, then closed. The steps build on each other in one app, so their order
 * matters.
 */
import type { ComplaintInfo, ComplaintVo } from '../../../src/records/customers/complaint.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('a complaint is new until it is opened, and answered until it is closed', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const { data: { complaintId } } = await send('/operator/complaints', { buyersId: 'b1001', text: '没人接电话' })
  // Takes the first record of a page of one, so the new complaint has to lead the list.
  const listed = async (): Promise<ComplaintVo> =>
    (await ask('/lht/complaint/pageComplaintList', { pageSize: 1 })).data.records[0]
  const open = async (): Promise<ComplaintInfo> => (await ask(`/lht/complaint/getComplaintInfo?complaintId=${complaintId}`)).data
  const reply = async (replyContent: string) =>
    (await ask('/lht/complaint/replyComplaint', { complaintId, replyContent, operateType: 'ACCEPT_REPLY' })).code

  expect(await listed()).toMatchObject({ complaintId, newComplaintSign: 'Y', complaintStatus: '待受理' })
  await send(`/operator/complaints/${complaintId}/transfer`, {})
  // The first opening still shows the transfer as unread; the next one below shows it as read.
  expect((await open()).complaintReplyStepList).toMatchObject([{ operation: 'TRANSFER', isRead: 'N' }])
  // The blank reply must leave no step behind: the next opening lists exactly two.
  expect(await reply(' ')).toBe('1')
  expect(await reply('马上联系您')).toBe('0')
  expect((await open()).complaintReplyStepList).toMatchObject([{ isRead: 'Y' }, { operator: 'sales', replyContent: '马上联系您' }])
  expect(await listed()).toMatchObject({ newComplaintSign: 'N', complaintStatus: '处理中' })

  await send(`/operator/complaints/${complaintId}/close`, {})
  expect(await reply('还有问题吗？')).toBe('1')

  // Another salesman gets the refusal code for a complaint that does exist.
  const others = await session('fresh')
  expect((await others(`/lht/complaint/getComplaintInfo?complaintId=${complaintId}`)).code).toBe('1')
})
