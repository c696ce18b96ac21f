/*
 * Serves the tools of the home page and remembers, by login id, which ones somebody chose and who
 * wants no more tips. Both memories belong to the world, so they outlast a single request. The
 * lists themselves are built by functions that get the world, the account and the request's origin
 * from userOf.
 */
import type { Context } from 'hono'
import type { WebAddress } from '../../../src/pages.ts'
import type { ToolEntry } from '../../../src/records/people/tool.ts'
import type { Env } from '../../caller.ts'
import type { ToolUser } from '../../world/people/tools.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { allTools, chosenTools, homeTools, isToolKey, tiredOfToolTips, toolTips } from '../../world/people/tools.ts'

/** The tools of the home page. */
export const tools = family()

const userOf = (c: Context<Env>): ToolUser =>
  ({ world: c.get('world'), account: caller(c).account, origin: new URL(c.req.url).origin as WebAddress })

// A key that is missing, zero or not a number becomes undefined.
tools.get('/lht/app/workBench/getTool', c =>
  ok({ value: JSON.stringify(homeTools(userOf(c), Number(c.req.query('key')) || undefined)) }))

tools.get('/lht/app/workBench/getAllTool', c => ok(allTools(userOf(c))))

/**
 * Broken JSON and JSON that is not an array end in the same refusal, which does not return.
 */
function parsed(text: string): Partial<ToolEntry>[] {
  try {
    const list: unknown = JSON.parse(text)
    if (Array.isArray(list)) return list
  }
  catch {}
  refuse('1', '工具数据有误，请重试')
}

tools.post('/lht/app/workBench/saveTool', async (c) => {
  // The new choice replaces the earlier one in the order sent. Null entries and unknown keys are
  // dropped without a refusal.
  const { value = '' } = await bodyOf<{ value: string }>(c)
  // Only the keys count: names, pictures and pages come from the table.
  c.get('world').of(chosenTools).set(caller(c).account.loginId, parsed(value).map(tool => tool?.value).filter(isToolKey))
  return ok()
})

tools.get('/lht/app/workBench/getToolTip', c => ok(toolTips(userOf(c))))

tools.get('/lht/app/workBench/ignoreToolTip', (c) => {
  c.get('world').of(tiredOfToolTips).add(caller(c).account.loginId)
  return ok()
})
