import type { PageQuery, PageResult } from '../src/records/app/page.ts'

/** Thrown to end a request with a code and a message in the envelope. */
export class Refusal extends Error {
  constructor(readonly code: string, message: string) { super(message) }
}

export function refuse(code: string, msg: string): never {
  throw new Refusal(code, msg)
}

export const envelope = (code: string, msg: string, data: unknown = null) => ({ code, msg, data })

export const ok = (data: unknown = null, headers?: Record<string, string>) =>
  Response.json(envelope('0', '操作成功', data), { headers })

/** The page that was asked for; numbers may come as text. */
export function pageOf<T>(all: T[], query: Partial<PageQuery<unknown>>): PageResult<T> {
  const pageSize = Math.max(1, Math.floor(Number(query.pageSize)) || 10)
  const pageNum = Math.max(1, Math.floor(Number(query.pageNum)) || 1)
  return {
    records: all.slice((pageNum - 1) * pageSize, pageNum * pageSize),
    total: all.length,
    pages: Math.ceil(all.length / pageSize),
    pageNum,
  }
}
