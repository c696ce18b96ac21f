/** A scanned login code, and the salesman's account there. */
export interface ScanLoginInfo {
  openStatus: 'NONE' | 'APPROVE_FAILURE' | 'DELETED' | 'WAIT_APPROVE' | 'APPROVE_SUCCESS' | 'FROZEN'
  statusCode: 'SCANNED' | 'INVALID'
  userInfo?: { loginId: string, userName: string }
}
