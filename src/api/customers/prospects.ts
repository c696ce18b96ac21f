/*
 * Pages through talk records, narrowed by the customer name in the query's condition.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type { TalkRecordVo } from '@/records/customers/prospect'
import { ask } from '@/core/client'

export const findListTalkRecord = (query: PageQuery<{ buyersNm: string }>) =>
  ask.post<PageResult<TalkRecordVo>>('lht/talk/findListTalkRecord', query)
