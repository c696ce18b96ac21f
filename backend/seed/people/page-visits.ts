import { pageVisits } from '../../world/people/page-visits.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { colleagues } from './accounts.ts'

/** When the members of the first team last used the app; the last of them hasn't for long. */
const daysAgo = [0, 1, 3, 12, 60]

starts(pageVisits, () => new Map(colleagues.map(({ loginId }, index) =>
  [`seed-${loginId}`, { logType: 'HOME', loginId, opened: midnight(daysAgo[index]) }])))
