import type { NodeData } from '@/records/approval/approval-form'
import { startProcess } from '@/api/approval/approval'

/**
 * A draft stays with the customer for whom it was saved. When the user chooses another one, the form becomes a new
 * application. Returns the function that does it.
 */
export async function detachFromDraft(node: NodeData) {
  const { processName, projectName, positionId } = node
  const { bizId, instanceId, draftId, draftName } = (await startProcess({ processName, projectName, positionId })).data
  return () => { Object.assign(node, { bizId, instanceId, draftId, draftName }) }
}
