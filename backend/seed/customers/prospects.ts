/*
 * Seeds the salesmen's prospects out of the existing customers. Each chosen customer yields two
 * records: an undecided shop with made-up name, address and phone, and the shop that has become
 * this customer, which carries his `buyersId`. Both share his region, organisation and first
 * salesman, so a customer needs at least one salesman and one address.
 */
import type { Prospect } from '../../world/customers/prospects.ts'
import { Random } from '../random.ts'
import { prospects } from '../../world/customers/prospects.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'
import { personName, phoneNumber, placeName, streetAddress } from '../names.ts'

/** Every third customer was won this way; beside each stands a shop in his street that has not decided yet. */
starts(prospects, ({ customers }) => {
  const random = new Random(32)
  return [...customers.values()].filter((_, index) => index % 3 === 1).flatMap((customer, index): Prospect[] => {
    const { province, city, district, customerTypeName } = customer
    const place = { province, city, district, customerTypeName }
    const visitor = { orgId: customer.orgId, salesmanId: customer.salesmanIds[0]! }
    // This index counts the chosen customers only, so their dates lie five days apart: two days
    // ago for the first, seven for the second.
    const created = midnight(index * 5 + 2) + random.between(9 * 60, 17 * 60) * 60_000
    return [
      { ...visitor, created, shop: {
        ...place,
        buyersNm: `${placeName(index + 7)}便民药房`,
        receiverAddr: streetAddress(random),
        userName: personName(random),
        userMobile: phoneNumber(index + 701),
      } },
      { ...visitor, created: created - DAY, buyersId: customer.buyersId, shop: {
        ...place,
        buyersNm: customer.buyersNm,
        receiverAddr: customer.addresses[0]!.receiverAddr,
        userName: customer.userName,
        userMobile: customer.userMobile,
      } },
    ]
  })
})
