import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { refuse } from '../../answer.ts'

/** The goods that a request is about. */
export const goodsAsked = (c: Context<Env>, productId = c.req.query('productId') ?? '') =>
  c.get('world').goods.get(productId) ?? refuse('1', '商品不存在或已删除')
