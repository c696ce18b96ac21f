import type { FlowChoice } from './flow-form'
import type { DataFlowBasicInfo } from '@/records/orders/data-flow'
import { getDataFlowBasicInfo } from '@/api/orders/data-flow'
import { inTurn } from '@/core/request/in-flight'

export type ChoiceType = keyof DataFlowBasicInfo

const choiceOf: { [Type in ChoiceType]: (entry: DataFlowBasicInfo[Type]) => FlowChoice } = {
  // Behind the name stands what else is known of the supplier.
  supplier: ({ supplierCode, supplierName }) => ({ code: supplierCode, name: supplierName.replace(/^([^(]+)\(.*$/s, '$1') }),
  product: ({ goodsId, goodsName }) => ({ code: goodsId, name: goodsName }),
  customer: ({ customId, customName }) => ({ code: customId, name: customName }),
}

async function find<Type extends ChoiceType>(type: Type, condition: string): Promise<FlowChoice[]> {
  const { data } = await inTurn(() => getDataFlowBasicInfo({ type, condition }))
  return (data ?? []).map(choiceOf[type])
}

interface ChoiceQuery {
  value: string
  pageNum: number
  pageSize: number
}

const answer = (records: FlowChoice[], total: number) => ({ code: 0, msg: '', data: { records, total } })

/** The server searches among suppliers and customers, and hands out all that it finds. */
export const searchBy = (type: 'supplier' | 'customer') => async ({ value }: ChoiceQuery) => {
  const found = await find(type, value)
  return answer(found, found.length)
}

/** All goods come once; then the phone searches among them. */
export function useGoodsSearch() {
  let goods: Promise<FlowChoice[]> | undefined

  async function load() {
    try {
      const found = await find('product', '')
      if (!found.length)
        goods = undefined
      return found
    }
    catch (reason) {
      goods = undefined
      throw reason
    }
  }
  const all = () => goods ??= load()

  return {
    /** Loads the options before the user searches them. If that fails he is told, and the next search tries again. */
    prepare: () => void all().catch(() => {}),
    search: async ({ value, pageNum, pageSize }: ChoiceQuery) => {
      const found = (await all()).filter(({ code, name }) => name.includes(value) || code.includes(value))
      return answer(found.slice((pageNum - 1) * pageSize, pageNum * pageSize), found.length)
    },
  }
}
