/*
 * Derives what a purchase order shows in the list: its texts, its warnings about credit and
 * licence, and the buttons it offers. The functions keep no state and work from the order alone,
 * some also from the open tab, the time or an error code. Where nothing is to be shown, the
 * warnings come back as undefined.
 */
import type { PurchaseTab } from './purchase-search'
import type { PurchaseErrorCode, PurchaseOrderRow, PurchaseOrderVo } from '@/records/purchases/purchase-order'
import { hasCreditDetail } from '@/components/purchase-orders/customer-marks'
import { getTime } from '@/core/util/dates'
import { executeStates } from './execute-states'

/** Where it still counts what stands against a submission. */
export const isWaitingTab = (tab: PurchaseTab) => tab === 'WAIT_APPROVE' || tab === 'EDITING'

export const sourceOf = ({ externalSystemNo, orderSourceName }: PurchaseOrderVo) =>
  externalSystemNo === 'COLLECTION_PLATFORM' ? '招采订单' : orderSourceName

/**
 * Three lines of which the first is named A read "A等3个品规"; one line reads just "A". No lines, or a
 * first one without a name, give "-".
 */
export function goodsText({ orderItemVoList = [] }: Pick<PurchaseOrderRow, 'orderItemVoList'>): string {
  const name = orderItemVoList[0]?.drugNm || '-'
  return orderItemVoList.length > 1 ? `${name}等${orderItemVoList.length}个品规` : name
}

/**
 * The same order reads differently by tab, because each tab takes its text from another field.
 */
export function stateText({ cancelName, executeStatus, orderStatus }: PurchaseOrderVo, tab: PurchaseTab): string | undefined {
  switch (tab) {
    case 'EXCEPTION': return undefined
    case 'CANCEL': return cancelName
    // "-" stands both for an order without executeStatus and for a status that the table does not
    // hold.
    case 'SUBMIT_SUCCESS': return executeStatus ? executeStates[executeStatus]?.[0] ?? '-' : '-'
    default: return orderStatus
  }
}

/** Waits for longer than it should. */
export const isOverdue = ({ expireDate, orderStatusCode }: Pick<PurchaseOrderVo, 'expireDate' | 'orderStatusCode'>, now: number) =>
  Boolean(expireDate) && ['WAIT_APPROVE', 'PART_SUCCESS'].includes(orderStatusCode) && now >= getTime('timeStamp-13', expireDate)

/**
 * Shared by credit and licence, so that both can be shown in the same way.
 */
interface Trouble {
  text: string
  tone: 'danger' | 'warning'
  /** There are details to look at. */
  leadsOn: boolean
}

/** What is wrong with the customer's credit; red where it stops the submission. */
export function creditTrouble({
  buyersCreditListVo,
  creditStr,
  creditNm,
  creditAffectSubmit,
  licenseStatusName,
}: PurchaseOrderVo): Trouble | undefined {
  // A normal or absent state ends it here, even if creditStr has something to say.
  const state = buyersCreditListVo?.creditState
  if (!state || state === '资信正常')
    return undefined
  // The account name is put in front only if there is a text to go with it; without creditStr the
  // bare state is told.
  const told = creditNm && creditStr ? `[${creditNm}]${creditStr}` : creditStr || state
  // A failed query hides creditStr, but the tone still follows creditAffectSubmit.
  return {
    text: state === '查询失败' ? '资信查询失败' : told,
    tone: creditAffectSubmit === 'Y' ? 'danger' : 'warning',
    leadsOn: hasCreditDetail({ licenseStatusName }),
  }
}

export function licenceTrouble({ licenseStatus, licenseStatusName = '' }: PurchaseOrderVo): Trouble | undefined {
  // The name decides whether there is anything to tell, the status how serious it is: ADVENT only
  // warns, while other statuses besides NORMAL, an absent one included, are red.
  return !licenseStatusName || licenseStatus === 'NORMAL'
    ? undefined
    : { text: licenseStatusName, tone: licenseStatus === 'ADVENT' ? 'warning' : 'danger', leadsOn: hasCreditDetail({ licenseStatusName }) }
}

/** Which buttons an order has: nobody ends what somebody is handling. */
export function offersOf(
  {
    salesmanId,
    orderStatusCode,
    confirmFlag,
    isEditing,
  }: Pick<PurchaseOrderVo, 'salesmanId' | 'orderStatusCode' | 'confirmFlag' | 'isEditing'>,
  tab: PurchaseTab,
) {
  const isFinished = orderStatusCode === 'SUBMIT_SUCCESS' || orderStatusCode === 'CANCEL'
  // Only "0" in confirmFlag withholds the button; an absent flag does not.
  const handle = Boolean(salesmanId) && !isFinished && tab !== 'CANCEL' && tab !== 'EXCEPTION' && confirmFlag !== '0'
  // Ending needs all that handling needs, so terminate is never offered alone.
  return { handle, terminate: handle && isEditing !== 'Y' }
}

export type ExceptionStep = 'view' | 'terminate' | 'handle' | 'confirm'

export const stepNames: Record<ExceptionStep, string> = { view: '查看', terminate: '去终止', handle: '去提交', confirm: '去确认' }

/** What can be done about an exception. Those of one platform are settled there. */
export function exceptionSteps({ orderSource }: Pick<PurchaseOrderVo, 'orderSource'>, code: PurchaseErrorCode): ExceptionStep[] {
  // Has to come before the code is looked at, or a CANCEL_FAIL of this platform would offer
  // "confirm".
  if (orderSource === 'QX_COLLECTION_PLATFORM')
    return ['view']
  if (code === 'CANCEL_FAIL')
    return ['confirm']
  // Codes without a case of their own can only be terminated.
  return code === 'SUBMIT_ERROR' ? ['terminate', 'handle'] : ['terminate']
}
