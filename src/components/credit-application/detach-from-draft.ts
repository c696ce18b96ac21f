import type { NodeData } from '@/records/approval/approval-form'
import { startProcess } from '@/api/approval/approval'

/**
 * A draft that was saved for one customer stays his: for another one its form becomes that of a new application. Gives the
 * step that makes it so.
 */
export async function detachFromDraft(node: NodeData) {
  const { processName, projectName, positionId } = node
  const { bizId, instanceId, draftId, draftName } = (await startProcess({ processName, projectName, positionId })).data
  return () => { Object.assign(node, { bizId, instanceId, draftId, draftName }) }
}
