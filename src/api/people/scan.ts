import type { ScanLoginInfo } from '@/records/people/scan-login'
import { change } from '@/core/client'

export const scanQrCodeImg = (code: { id: string }) =>
  change.get<ScanLoginInfo>('app/member/user/scanQrCodeImg', code)

/** A code that binds the salesman to a user of the cloud-procurement zone. */
export const scanLcQrCodeImg = (code: { transferUserRelId: string }) =>
  change.get<Pick<ScanLoginInfo, 'statusCode'>>('lcWeb/transferUserRel/scanLcQrCodeImg', code)

export const confirmLogin = (code: { id: string, operationType: 'confirm' | 'cancel' }) =>
  change.get('app/member/user/confirmLogin', code)

/** Asks for the caller's own account on the web pages of the cloud-procurement zone. */
export const commitApplication = () => change.post('lcWeb/transferUserRel/commitApplication')

/** Lets the web pages behind a scanned code know who the caller is. */
export const lhtScanBindAuth = (transferUserRelId: string) =>
  change.get('lcWeb/transferUserRel/lhtScanBindAuth', { operationType: 'confirm', transferUserRelId })
