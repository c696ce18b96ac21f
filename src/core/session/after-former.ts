import type { Page } from '../navigation'
import { onItsWay } from '../request/on-its-way'
import { isHeldUp } from './served-customer'
import StillOnItsWay from './StillOnItsWay.vue'

/** Nobody reads why he waits for less (ms). */
const aMoment = 2000

/**
 * For what has the server serve somebody else, or nobody: it is done once nothing is on its way for the former customer any
 * more. Gives nothing when the user has given it up meanwhile.
 */
export async function afterFormer<Result>(page: Page, step: () => Promise<Result>): Promise<Result | undefined> {
  const isOfFormerRun = onItsWay().some(({ sent, buyer }) => buyer && sent < performance.timeOrigin)
  const begun = Date.now()
  while (isHeldUp()) {
    await new Promise(resolve => setTimeout(resolve, 100))
    const mustKnow = isOfFormerRun || Date.now() - begun > aMoment
    if (mustKnow && !await page.askOverPage<boolean>(StillOnItsWay, { isOfFormerRun }))
      return undefined
  }
  return step()
}
