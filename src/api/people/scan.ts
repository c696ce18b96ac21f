import type { ScanLoginInfo } from '@/records/people/scan-login'
import { $_http } from '@/core/client'

export const scanQrCodeImg = (code: { id: string }) =>
  $_http.get<ScanLoginInfo>('app/member/user/scanQrCodeImg', code)

/** A code that binds the salesman to a user of the cloud-procurement zone. */
export const scanLcQrCodeImg = (code: { transferUserRelId: string }) =>
  $_http.get<Pick<ScanLoginInfo, 'statusCode'>>('lcWeb/transferUserRel/scanLcQrCodeImg', code)

export const confirmLogin = (code: { id: string, operationType: 'confirm' | 'cancel' }) =>
  $_http.get('app/member/user/confirmLogin', code)

/** Asks for the caller's own account on the web pages of the cloud-procurement zone. */
export const commitApplication = () => $_http.post('lcWeb/transferUserRel/commitApplication')

/** Lets the web pages behind a scanned code know who the caller is. */
export const lhtScanBindAuth = (transferUserRelId: string) =>
  $_http.get('lcWeb/transferUserRel/lhtScanBindAuth', { operationType: 'confirm', transferUserRelId })
