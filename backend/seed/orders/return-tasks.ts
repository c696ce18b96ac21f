/*
 * Makes the return tasks that a world starts with, one for each entry in `progress`. Each is built
 * on an order of one organisation that was finished and is more than 40 days old, so the orders
 * and their sales documents must exist first. The entry decides how many events a task has, and
 * the last event gives its state and time of update.
 */
import type { ReturnStatCode } from '../../../src/records/after-sales/return-task.ts'
import type { ReturnTask } from '../../world/after-sales/return-tasks.ts'
import { returnTasks } from '../../world/after-sales/return-tasks.ts'
import { starts } from '../../world/subject.ts'
import { pickupAddresses, returnReasons } from '../../world/after-sales/return-terms.ts'
import { isEmployee, salesLine } from '../../world/after-sales/return-lines.ts'
import { DAY, midnight } from '../../world/time.ts'
import { hour } from '../moments.ts'
import { cycle } from '../random.ts'

/**
 * The sequence counts: `progress` holds indexes into this list.
 */
const way: ReturnStatCode[] = ['EXAMINE', 'PICKED', 'STORAGE', 'FINISH']

/** How far each task is; -1: a draft. */
const progress = [3, 3, 3, 2, 1, 0, 0, -1, -1, 3, 2, 0]

/** The first salesman and his colleagues fetched goods that were sold weeks ago. */
starts(returnTasks, (world) => {
  const sold = [...world.orders.values()]
    .filter(order => order.processStatCode === 'FINISH' && order.orgId === '1001' && order.created < midnight(40))
    .reverse()
  return progress.map((reached, index): ReturnTask => {
    // The last three belong to colleagues.
    const isOwn = index < progress.length - 3
    // Every second order is taken, from two separate lists: his own at 0 to 16, those of
    // colleagues at 18, 20 and 22. Each list has to be long enough for that.
    const order = sold.filter(order => isOwn === (order.salesmanId === 's1'))[index * 2]!
    const customer = world.customers.get(order.buyersId)!
    const [document] = order.salesDocuments
    const lines = order.lines.map((line, place) => salesLine(world, order, place, document!, Math.ceil(line.quantity / 3)))
    // Lines that have an employee as purchaser are preferred; without any, all lines serve, so the
    // task is not left empty.
    const known = lines.filter(line => isEmployee(line.purchaserCode))
    const reason = cycle(returnReasons, index)
    const { deliveryAddressId, address, receiverName, receiverMobile, paydaysWay } = pickupAddresses(customer)[0]!
    // Starts further back the more steps there are, so that the last one is past. The first task
    // begins seven days ago at 16:00, and its fourth event, 5.1 days later, falls two days ago.
    const created = midnight(Math.max(reached, 0) * 2 + 1) + (16 - index * 3) * hour
    const events = way.slice(0, reached + 1).map((state, step) => ({ state, time: created + step * 1.7 * DAY }))
    return {
      taskId: `x${1001 + index}`,
      orgId: order.orgId,
      salesmanId: order.salesmanId,
      state: events.at(-1)?.state ?? 'DRAFT',
      content: {
        returnCode: reached < 0 ? '' : `TH2025${String(1001 + index)}`,
        cases: String(1 + index % 3),
        buyersId: customer.buyersId,
        buyersNm: customer.buyersNm,
        returnReason: reason.dictValue,
        reason: reason.dictLabel,
        wayCode: '2',
        wayCodeName: '业务员带回',
        detailVoList: (known.length ? known : lines).slice(0, 1 + index % 4)
          .map(line => ({ ...line, returnReason: reason.dictValue, reason: reason.dictLabel })),
        pictIdS: '',
        receiverName,
        receiverMobile,
        address,
        deliveryAddressId,
        paydaysWay,
      },
      updated: events.at(-1)?.time ?? created,
      events,
    }
  })
})
