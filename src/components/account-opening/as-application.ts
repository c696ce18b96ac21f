import { events } from '@/core/events'

/** Shows the customer lists anew, also when the answer was lost: the application may have arrived. */
export const asApplication = <Answer>(request: Promise<Answer>): Promise<Answer> =>
  request.finally(() => events.emit('applicationUpdate'))
