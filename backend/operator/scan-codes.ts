/*
 * Makes codes of a chosen kind and shows one by its id.
 */
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { codeKinds, newCode, scanCodes as codes } from '../world/people/scan-codes.ts'

export const scanCodes = family()

scanCodes.post('/scan-codes', async (c) => {
  const { kind: asked = codeKinds[0] } = await bodyOf<{ kind: string }>(c)
  // Finding the kind in the list, instead of casting the text, keeps unknown kinds out of newCode.
  const kind = codeKinds.find(kind => kind === asked) ?? refuse('1', `可用类型：${codeKinds.join('、')}`)
  const { id } = newCode(c.get('world').of(codes), kind)
  return ok({ id, text: `${kind}:${id}` })
})

scanCodes.get('/scan-codes/:id', c => ok(c.get('world').of(codes).get(c.req.param('id')) ?? refuse('1', '没有这个二维码')))
