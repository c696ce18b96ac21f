import type { NodeData } from '@/records/approval/approval-form'
import { startProcess } from '@/api/approval/approval'

/**
 * What has been kept for one customer stays his: for another one a draft's form becomes that of a new application. Gives the
 * step that makes it so.
 */
export async function partFromDraft(node: NodeData) {
  const { processName, projectName, positionId } = node
  const { bizId, instanceId, draftId, draftName } = (await startProcess({ processName, projectName, positionId })).data
  return () => { Object.assign(node, { bizId, instanceId, draftId, draftName }) }
}
