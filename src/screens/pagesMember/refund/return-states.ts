import type { MemberReturnStat } from '@/records/after-sales/member-return'
import { getState } from '@/components/orders/after-sales-state'

interface ReturnState {
  text: string
  tip: string
  colour: string
  icon?: string
  /** What lists and records call it, where that differs. */
  recordText?: string
}

const waits = { colour: '#FA6400', icon: 'shenhe' }
const goesOn = { colour: '#0971EB', icon: 'icon-chulizhon' }
const isOver = { colour: '#33AE67', icon: 'order_complete' }
const finished = { ...isOver, text: '已完成', tip: '您的退货已完成' }

const states: Partial<Record<MemberReturnStat, ReturnState>> = {
  WAIT_APPROVE: { ...waits, text: '待审核', tip: '您已提交退货申请，请耐心等待业务员处理' },
  WAIT_STOCK_IN: { ...goesOn, text: '处理中', tip: '业务员已通过您的退货申请，请耐心等待平台处理' },
  FINSH: finished,
  FINISH: finished,
  CANCEL: { ...isOver, text: '已撤销', tip: '您的撤销已完成', recordText: '已取消' },
  REFUSE: { ...goesOn, text: '已拒绝', tip: '业务员拒绝了您的退货申请' },
}

/** Where a return stands, as its own customer is told. States that only salesmen know are named without a colour of their own. */
export function returnState(stat: MemberReturnStat): ReturnState {
  const { text, tip = '' } = getState({ type: 'RETURNED', state: stat === 'FINSH' ? 'FINISH' : stat })
  return states[stat] ?? { text: text || '退货退款', tip, colour: '#666666' }
}

/** The same in a word for lists; nothing for a state that customers don't know. */
export const listedState = (stat: MemberReturnStat) => states[stat]?.recordText ?? states[stat]?.text ?? ''
