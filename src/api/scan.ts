import type { ScanLoginInfo } from '@/records/scan-login'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const scanQrCodeImg = (code: { id: string }) =>
  $_http.get<ScanLoginInfo>(servicePath('app/member/user/scanQrCodeImg'), code)

export const confirmLogin = (code: { id: string, operationType: 'confirm' | 'cancel' }) =>
  $_http.get(servicePath('app/member/user/confirmLogin'), code)
