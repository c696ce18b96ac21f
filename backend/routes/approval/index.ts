import { Refusal } from '../../answer.ts'
import { family } from '../../caller.ts'
import { applications } from './applications.ts'
import { creditQueries } from './credit-queries.ts'
import { people } from './people.ts'
import { onlyOneself } from './service.ts'

/** The approval service: another server than the wholesaler's own, with a login and answers of another form. */
export const approval = family()

approval.use(onlyOneself)
for (const part of [people, applications, creditQueries]) approval.route('/', part)

approval.onError((error, c) => {
  if (!(error instanceof Refusal)) console.error(error)
  const { code, message } = error instanceof Refusal ? error : { code: '500', message: '系统异常' }
  return c.json({ status: code, message, msg: message, data: null })
})
