import { family } from '../../caller.ts'
import { flow } from './lines.ts'
import './additions.ts'
import './settlement.ts'

export const cart = family()

// The paths begin in several ways, and all mean the same cart.
for (const beginning of ['/app', '/pc', '/wx', '']) cart.route(`${beginning}/member/normalShoppingFlow`, flow)
