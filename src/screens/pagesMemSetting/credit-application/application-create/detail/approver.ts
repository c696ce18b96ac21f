import type { ApprovalRecord } from '@/records/approval/approval'
import { written } from '@/core/util/text'

/** Who has decided, and for whom if it was not his own task. */
export const approverOf = ({ username, userid, attribute1, grantorName }: ApprovalRecord): string =>
  attribute1 && attribute1 !== userid ? written`${username}-代-${grantorName}` : username
