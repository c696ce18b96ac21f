/*
 * Handles login, the caller's own identity and posts, the search for colleagues, and attachment
 * uploads. The login route has signIn set the session cookie, and the routes about the caller read
 * it back through approvalCaller. The colleague search and the uploads work on the world of the
 * request, where uploaded records are kept by id.
 */
import type { AttachmentRecord } from '../../../src/records/approval/approval-form.ts'
import { randomUUID } from 'node:crypto'
import { refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { attachments } from '../../world/approval/form-nodes.ts'
import { postOf, postsOf } from '../../world/approval/posts.ts'
import { approvalCaller, signIn, success } from './service.ts'

export const people = family()

people.post('/authentication/form', async (c) => {
  const { username = '', password = '' } = await c.req.parseBody()
  // Form fields can also be files, hence String. A failed signIn throws, so the line below is
  // reached only after the cookie is set.
  signIn(c, String(username), String(password))
  return c.json({ status: '200' })
})

people.get('/user/getCurrentUser', (c) => {
  const { erpCode, salesmanName } = approvalCaller(c)
  return success({ empuid: erpCode, displayname: salesmanName, securityClassification: '内部' })
})

people.get('/userModel/getPost/:userName', (c) => {
  const caller = approvalCaller(c)
  // The name in the path must be the caller's own employee number; it never selects another
  // salesman.
  if (c.req.param('userName') !== caller.erpCode) refuse('403', '不能查询他人的岗位')
  return success(postsOf(caller).map(({ id, name }) => ({ id, name })))
})

/** Who is to be told is a colleague from the applicant's own organisation; others may be anybody. */
people.get('/processNodeConfig/getFormNodeOrgs', (c) => {
  const { orgId } = postOf(approvalCaller(c), c.req.query('postId'))
  return success({ orgs: '', selectType: c.req.query('id') === 'f-COSIGNERS' ? '1' : '', applyOrg: orgId })
})

people.post('/userModel/getUserList', async (c) => {
  const { attr, filters = [], pageNum = 1, pageSize = 20 } = await bodyOf<{
    attr?: { orgIds?: string }
    filters: { value: string }[]
    pageNum: number
    pageSize: number
  }>(c)
  // Only the first filter counts. Without one the text is empty and matches every name and number.
  const text = filters[0]?.value ?? ''
  // Organisations come as one comma-separated text, and sharing one of them is enough. Without it,
  // salesmen of all organisations are searched.
  const asked = attr?.orgIds?.split(',')
  const found = c.get('world').salesmen.filter(({ salesmanName, erpCode, orgIds }) =>
    (salesmanName.includes(text) || erpCode.includes(text)) && (!asked || orgIds.some(orgId => asked.includes(orgId))))
  // Pages count from 1: page 2 of size 20 is slice(20, 40), and a page past the end is an empty
  // list.
  return success({ list: found.slice((pageNum - 1) * pageSize, pageNum * pageSize)
    .map(({ salesmanName, erpCode }) => ({ displayname: salesmanName, empuid: erpCode })) })
})

people.post('/attach/upload', async (c) => {
  const { file } = await c.req.parseBody()
  // An absent field or plain text is not a File and is refused.
  if (!(file instanceof File)) refuse('1', '请选择附件')
  // The record holds a new id and the file's name; the content is not stored with it.
  const record: AttachmentRecord = { id: randomUUID(), newName: file.name }
  c.get('world').of(attachments).set(record.id, record)
  return c.json(record)
})
