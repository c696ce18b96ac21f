import type { World } from '../world.ts'
import type { Account, Salesman } from './people.ts'
import { dateText } from '../time.ts'

export const isExpired = ({ cooperateTime }: Salesman) => cooperateTime < dateText(Date.now())

/** Why the account may not work with the app, with the code that the login answers. Customers' accounts have no term. */
export function barrier({ salesmen }: World, { salesmanId }: Account): [code: string, reason: string] | undefined {
  const salesman = salesmen.find(salesman => salesman.salesmanId === salesmanId)
  if (salesman?.isFrozen) return ['1', '您的账号已冻结，请联系团队负责人']
  if (salesman && isExpired(salesman)) return ['3', '您的账号已超过服务期限，请联系管理员']
}
