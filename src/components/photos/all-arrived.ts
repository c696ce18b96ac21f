/** A part of a form that may still wait for pictures. */
interface Part { uploadsArrived: () => Promise<boolean> }

/** Waits for one part after the other. False at the first that has something missing, of which the user is told. */
export async function allArrived(parts: readonly (Part | null | undefined)[] | null): Promise<boolean> {
  for (const part of parts ?? []) {
    if (!await part?.uploadsArrived())
      return false
  }
  return true
}
