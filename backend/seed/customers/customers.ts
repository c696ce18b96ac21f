/*
 * Makes the customers that the world starts with. The shares are laid out as one long list of
 * owners, and a customer's place in it decides his ids, type, approval state and licence troubles,
 * while the random source supplies names, places and credit. A few customers are then changed by
 * position to give special cases. Adding to the shares or reordering them moves those cases to
 * other people, and so does any other shift in the numbering. The function for a single customer
 * is also used to fill the neighbourhood map.
 */
import type { ApproveStat, BuyersProxy, BuyersReceiverAddr } from '../../../src/records/customers/customer.ts'
import type { Customer } from '../../world/customers/customers.ts'
import type { Licence } from '../../world/customers/licences.ts'
import type { Salesman } from '../../world/people/people.ts'
import type { Random } from '../random.ts'
import { buyerTypes, neededLicences } from '../../world/customers/buyer-types.ts'
import { districts } from '../../world/districts.ts'
import { dateText, DAY, midnight } from '../../world/time.ts'
import { personName, phoneNumber, placeName, streetAddress } from '../names.ts'
import { cycle } from '../random.ts'

/** How many customers each salesman is responsible for, by organisation. */
const shares = [
  { orgId: '1001', counts: { 沈知夏: 30, 林初晴: 5, 叶南乔: 4, 温向晚: 3, 程书瑶: 6, 阮清和: 6, 骆思齐: 3, 陆明远: 3, 江若溪: 3, 苏云舒: 2, 薛敬之: 2, 柯雨棠: 2 } },
  { orgId: '1002', counts: { 程书瑶: 8 } },
  { orgId: '1003', counts: { 骆思齐: 4 } },
]

/** Half of them are pharmacies. */
const typesInTurn = [1, 1, 0, 1, 2, 0, 1, 3].map(place => buyerTypes[place]!)

/**
 * Keyed by buyerTypeCode. A type without an entry here would fail when its customer is named.
 */
const nameEndings: Record<string, string[]> = {
  1: ['诊所', '中医诊所', '社区卫生服务站'],
  2: ['大药房', '药店', '平价药房'],
  3: ['医药连锁有限公司'],
  4: ['医药有限公司'],
}

/**
 * Only the last required licence is ever spoilt, so a customer has at most one of these troubles.
 * The type must need at least one licence.
 */
function licencesOf(random: Random, buyerTypeCode: string, index: number): Licence[] {
  // The licence with value 24 has no end date; the others run for another 90 to 1500 days.
  const required = neededLicences(buyerTypes.find(type => type.buyerTypeCode === buyerTypeCode)!).map(({ value, name }): Licence =>
    ({ value, name, require: true, ends: value === '24' ? undefined : midnight() + random.between(90, 1500) * DAY }))
  const last = required.at(-1)!
  // Every eighth or so customer has something wrong with a licence.
  if (index % 8 === 5) last.ends = midnight() + random.between(5, 40) * DAY
  // Later rules overrule earlier ones. Customer 29 matches the rule above, which lets the licence
  // end soon (29 % 8 is 5), and this one (29 % 11 is 7), so his has already expired.
  if (index % 11 === 7) last.ends = midnight() - random.between(5, 90) * DAY
  // A missing licence has no end date either, so whatever the rules above set is removed. Customer
  // 77 meets the first rule too and ends up here.
  if (index % 17 === 9) Object.assign(last, { ends: undefined, missing: true })
  return required
}

/** Licences that nobody needs to have; every eleventh customer has let one expire. */
const optionalLicences = (index: number): Licence[] => [
  {
    value: '20',
    name: '医疗器械经营许可证',
    require: false,
    kind: 'business',
    ends: midnight(index % 11 === 3 ? 30 : index % 5 === 4 ? -20 : -700),
  },
  { value: '1', name: '第二类医疗器械经营备案凭证', require: false, kind: 'business', waits: index % 4 === 1 },
  { value: '5', name: '药品经营质量管理规范认证证书', require: false, ends: midnight(-900), extension: 'pdf' },
  { value: '106', name: '开户许可证', require: false, extension: 'docx' },
]

function addressesOf(
  random: Random,
  buyersId: string,
  place: readonly [string, string, string],
  receiverName: string,
  receiverMobile: string,
): BuyersReceiverAddr[] {
  const [province, city, district] = place
  // The first address is the default. A third one, if there is one, ran out twenty days ago and is
  // marked FINISHED and unchecked, while the others hold for 700 days more. All of them share the
  // customer's region and receiver and differ in the street.
  return Array.from({ length: random.between(1, 3) }, (_, index) => ({
    buyersReceiverAddrId: `${buyersId}-a${index + 1}`,
    receiverName,
    receiverMobile,
    province,
    city,
    district,
    receiverAddr: streetAddress(random),
    isDefault: index ? 'N' : 'Y',
    isLast: 'N',
    isCheck: index === 2 ? 'N' : 'Y',
    takeEffectType: index === 2 ? 'FINISHED' : 'IN_EFFECT',
    startTime: `${dateText(midnight(400))} 00:00:00`,
    endTime: `${dateText(midnight(index === 2 ? 20 : -700))} 23:59:59`,
  }))
}

/**
 * Gives none, one or two purchasers. Their user ids begin at u2, because u1 is the customer
 * himself.
 */
function proxiesOf(random: Random, buyersId: string, ettleAccountId: string): BuyersProxy[] {
  return Array.from({ length: random.between(0, 2) }, (_, index) => {
    const name = personName(random)
    // The identity paper is valid for at least 200 days more, but one purchaser in five has powers
    // that ran out up to 60 days ago. A negative argument to midnight lies in the future.
    return {
      userId: `${buyersId}-u${index + 2}`,
      ettleAccountId,
      name,
      purchaserName: name,
      ipNum: `330100${random.between(1970, 1999)}0101${String(random.between(0, 9999)).padStart(4, '0')}`,
      ipEndDate: dateText(midnight(-random.between(200, 3000))),
      proxyEndDate: dateText(midnight(random.chance(0.2) ? random.between(1, 60) : -random.between(30, 360))),
      businessRangeNames: '中成药、化学药制剂、抗生素制剂、生化药品',
    }
  })
}

/**
 * The first rule that fits decides: customer 19 waits for approval because 19 % 13 is 6. Customers
 * that fit none are approved, which is most of them.
 */
function stateOf(index: number): ApproveStat {
  if (index % 13 === 6) return 'WAIT_APPROVE'
  if (index % 29 === 12) return 'APPROVE_FAILURE'
  return index % 19 === 10 ? 'WAIT_CONFIRM' : 'APPROVE_SUCCESS'
}

/**
 * The index must be unique in the world, as the ids come from it: index 0 gives b1001, e1001 and
 * KH20001. The order of the random draws matters too; one more or one fewer changes everything
 * drawn after it.
 */
export function customer(random: Random, index: number, orgId: string, salesmanIds: string[]): Customer {
  // Organisation 1002 has customers in 江西省 only, and the others have none there.
  const [province, city, district, districtCode, latitude, longitude] = random.pick(districts.filter(([place]) =>
    (place === '江西省') === (orgId === '1002')))
  const { buyerTypeCode, buyerTypeName } = cycle(typesInTurn, index)
  const buyersId = `b${1001 + index}`
  const ettleAccountId = `e${1001 + index}`
  const userName = personName(random)
  const userMobile = phoneNumber(index + 101)
  // The limit and the days go together: without credit both are 0, which other seeds take as
  // having none.
  const hasCredit = random.chance(0.7)
  // The position is moved by up to 0.03 degrees each way, so customers of one district do not lie
  // on the same spot. Licences, addresses, proxies and credit draw in the order in which they are
  // written here.
  return {
    buyersId,
    buyersNo: `KH${String(20001 + index)}`,
    buyersNm: `${city.replace('市', '')}${placeName(index)}${random.pick(nameEndings[buyerTypeCode]!)}`,
    orgId,
    ettleAccountId,
    userId: `${buyersId}-u1`,
    userName,
    userMobile,
    buyerTypeCode,
    customerTypeName: buyerTypeName,
    salesmanIds,
    approveStat: stateOf(index),
    isRelevance: index % 2 ? 'Y' : 'N',
    isFrozen: index === 11,
    province,
    city,
    district,
    districtCode,
    latitude: latitude + (random.next() - 0.5) * 0.06,
    longitude: longitude + (random.next() - 0.5) * 0.06,
    licences: [...licencesOf(random, buyerTypeCode, index), ...optionalLicences(index)],
    addresses: addressesOf(random, buyersId, [province, city, district], userName, userMobile),
    proxies: proxiesOf(random, buyersId, ettleAccountId),
    credit: hasCredit ? random.between(1, 20) * 1_000_000 : 0,
    creditDays: hasCredit ? random.pick([30, 60, 90]) : 0,
  }
}

/** One customer has three purchasers, and the second one's powers have run out. */
function withThreeProxies(customer: Customer): Customer {
  const { buyersId, ettleAccountId } = customer
  // The numbers are days ago, so -300 and -40 still lie ahead and 12 is past.
  const proxies = [['程嘉木', -300], ['卢亦安', 12], ['尹乐言', -40]] as const
  return {
    ...customer,
    proxies: proxies.map(([name, ended], index) => ({
      userId: `${buyersId}-u${index + 2}`,
      ettleAccountId,
      name,
      purchaserName: name,
      ipNum: `33010019900101000${index + 1}`,
      ipEndDate: dateText(midnight(-2000)),
      proxyEndDate: dateText(midnight(ended)),
      businessRangeNames: index ? '中成药、化学药制剂' : '中成药、化学药制剂、抗生素制剂、生化药品',
    })),
  }
}

export function customers(random: Random, salesmen: Salesman[]): Customer[] {
  // Fails for a name that no salesman has, so the names in the shares must match the salesmen
  // exactly.
  const idOf = (name: string) => salesmen.find(salesman => salesman.salesmanName === name)!.salesmanId
  // One entry for each customer, in the order of the shares: places 0 to 68 belong to 1001, 69 to
  // 76 to 1002 and 77 to 80 to 1003.
  const owners = shares.flatMap(({ orgId, counts }) =>
    Object.entries(counts).flatMap(([name, count]) => Array<[string, string]>(count).fill([orgId, name])))
  const all = owners.map(([orgId, name], index) => {
    // The manufacturer's salesman works alongside the house's own, with every third customer.
    const others = name === '沈知夏' && index % 3 === 0 ? [idOf('顾景行')] : []
    // The owner's id comes first, since the credit applications look only at the first salesman.
    const created = customer(random, index, orgId, [idOf(name), ...others])
    // Place 1 is customer b1002.
    return index === 1 ? withThreeProxies(created) : created
  })
  // One pharmacy buys at two organisations.
  all[78]!.buyersNm = all[70]!.buyersNm
  // Nobody has put this one on the map.
  Object.assign(all[21]!, { latitude: 0, longitude: 0 })
  // The moves come after all customers are made and draw nothing, so they leave everyone else as
  // he was.
  moveTo(all[19]!, ['江苏省', '南京市', '鼓楼区', '320106', 32.07, 118.77])
  moveTo(all[23]!, ['上海市', '上海市', '黄浦区', '310101', 31.23, 121.48])
  // Where exactly this one is has never been entered.
  Object.assign(all[25]!, { district: '', districtCode: `${all[25]!.districtCode.slice(0, 4)}00` })
  return all
}

/** Most customers are near; some are elsewhere in the country. */
function moveTo(
  customer: Customer,
  [province, city, district, districtCode, latitude, longitude]: [string, string, string, string, number, number],
) {
  const region = { province, city, district }
  // The arguments are worked out before anything is assigned, so customer.city is still the old
  // city when it is replaced in the name. The addresses take the new region too but keep their
  // streets.
  Object.assign(customer, {
    ...region,
    districtCode,
    latitude,
    longitude,
    buyersNm: customer.buyersNm.replace(customer.city.replace('市', ''), city.replace('市', '')),
    addresses: customer.addresses.map(address => ({ ...address, ...region })),
  })
}
