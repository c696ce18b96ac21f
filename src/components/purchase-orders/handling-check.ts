import type { MustCheck, ProductCheckVo, PurchaseHandleCheckVo } from '@/records/purchases/purchase-handling'

export type Verdict = 'blocking' | 'warning' | 'clear'

/** What a check means for the submission. A blocking reason wins over any warning. */
export function verdictOf(check: PurchaseHandleCheckVo): Verdict {
  const { creditMustCheck, creditCheckList, licenseMustCheck, licenseExpireStr, licenseLackStr, productScopeStr, isIdExpire } = check
  const hasLicenceFault = Boolean(licenseExpireStr || licenseLackStr || productScopeStr) || isIdExpire === 'Y'
  const speaks = (must: MustCheck) =>
    (creditMustCheck === must && Boolean(creditCheckList?.length)) || (licenseMustCheck === must && hasLicenceFault)
  return speaks('Y') ? 'blocking' : speaks('PROMPT') ? 'warning' : 'clear'
}

/** What is wrong with one of the goods: "超账期、【营业执照】缺失". */
export function tipOf({ creditMsgList, licenseLackList, licenseExpireList, licenseList }: ProductCheckVo): string {
  const inBrackets = (names: string[] | undefined, fault: string) => names?.length ? `【${names.join(',')}】${fault}` : ''
  return [creditMsgList?.join(','), inBrackets(licenseLackList, '缺失'), inBrackets(licenseExpireList, '已过期'), licenseList?.join(',')]
    .filter(Boolean)
    .join('、')
}
