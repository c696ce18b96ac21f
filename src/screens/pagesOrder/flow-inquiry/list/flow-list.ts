import type { FlowForm } from './flow-form'
import type { FlowCondition } from '@/records/orders/data-flow'
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import { reactive, shallowRef } from 'vue'
import { usePagedList } from '@/core/lists/paged-list'
import { conditionOf } from './flow-form'

/** The list of one flow. It is asked for when a form has been confirmed, and anew with each further one. */
export function useFlowList<Row>(request: (query: PageQuery<FlowCondition>) => Promise<ResponseBody<PageResult<Row>>>) {
  const form = shallowRef<FlowForm>()
  return reactive({ form, list: usePagedList(request, () => conditionOf(form.value ?? { days: {} })) })
}
