/*
 * Answers which goods the asking customer may see and buy, and leaves the verdicts themselves to
 * controlVerdicts.
 */
import { ok } from '../../answer.ts'
import { customerOf, family } from '../../caller.ts'
import { controlVerdicts } from '../../world/goods/control-verdicts.ts'
import { goodsAsked } from '../goods/goods-asked.ts'

export const marketingControl = family()

marketingControl.get('/lht/product/findControlSalesDetails', c => ok(controlVerdicts(c.get('world'), goodsAsked(c), customerOf(c))))
