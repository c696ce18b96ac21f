/*
 * Announces a known tool by adding an entry to the news, with an empty toldTo, so nobody counts as
 * told yet.
 */
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { isToolKey, toolNews } from '../world/people/tools.ts'

export const tools = family()

tools.post('/tools/:tool/announce', async (c) => {
  const value = c.req.param('tool')
  if (!isToolKey(value)) refuse('1', '没有这个工具')
  const { content = '全新上线，欢迎体验' } = await bodyOf<{ content: string }>(c)
  c.get('world').of(toolNews).push({ value, content, toldTo: new Set() })
  return ok()
})
