import type { ScanLoginInfo } from '@/records/scan-login'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const scanQrCodeImg = (code: { id: string }) =>
  $_http.get<ScanLoginInfo>(servicePath('app/member/user/scanQrCodeImg'), code)

/** A code that binds the salesman to a user of the cloud-procurement zone. */
export const scanLcQrCodeImg = (code: { transferUserRelId: string }) =>
  $_http.get<Pick<ScanLoginInfo, 'statusCode'>>(servicePath('lcWeb/transferUserRel/scanLcQrCodeImg'), code)

export const confirmLogin = (code: { id: string, operationType: 'confirm' | 'cancel' }) =>
  $_http.get(servicePath('app/member/user/confirmLogin'), code)
