/*
 * Takes one picture per request and keeps it in the world.
 */
import { ok, refuse } from '../../answer.ts'
import { family } from '../../caller.ts'
import { keepUpload, uploads as kept } from '../../world/people/uploads.ts'

export const uploads = family()

/**
 * In bytes; a file of exactly this size still passes.
 */
const largest = 10 * 1024 * 1024

uploads.post('/app/front/buyers/batchRegisterUploadFile', async (c) => {
  const file = (await c.req.parseBody()).files
  // Also refuses a missing field or plain text.
  if (!(file instanceof File) || !file.type.startsWith('image/')) refuse('1', '请上传图片')
  if (file.size > largest) refuse('1', '图片过大')
  return ok(keepUpload(c.get('world').of(kept), file))
})
