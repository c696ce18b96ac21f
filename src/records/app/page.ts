/** Every answer of the server. `code` 0 is success; the number may come as text. */
export interface ResponseBody<T = unknown> {
  code: number | string
  msg: string
  data: T
}

export interface PageQuery<Condition = Record<string, unknown>> {
  /** From 1. */
  pageNum: number
  pageSize: number
  condition?: Condition
}

export interface PageResult<T> {
  records: T[]
  total: number
  pages: number
  pageNum: number
}

/** The server's way to say yes and no. */
export type YesNo = 'Y' | 'N'
