import type { PageQuery, PageResult } from '@/records/app/page'
import type { TalkRecordVo } from '@/records/customers/prospect'
import { $_http } from '@/core/client'

export const findListTalkRecord = (query: PageQuery<{ buyersNm: string }>) =>
  $_http.post<PageResult<TalkRecordVo>>('lht/talk/findListTalkRecord', query)
