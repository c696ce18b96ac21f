import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lcWeb/transferUserRel/${operation}`)

/** Asks for the caller's own account on the web pages of the cloud-procurement zone. */
export const commitApplication = () => $_http.post(path('commitApplication'))

/** Lets the web pages behind a scanned code know who the caller is. */
export const lhtScanBindAuth = (transferUserRelId: string) =>
  $_http.get(path('lhtScanBindAuth'), { operationType: 'confirm', transferUserRelId })
