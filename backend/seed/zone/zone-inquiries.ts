/*
 * Fills a month of price inquiries, in which the app's companies alternately ask others and are
 * asked. Sixty are made from the oldest to the newest, each through `ask`, and most then get
 * answers through `answer`, as they would in use. A last one, put together by hand, shows the
 * different answers side by side. It relies on the zone's goods, since only companies that offer a
 * product are asked about it.
 */
import type { Product } from '../../world/goods/goods.ts'
import type { Inquiry, NewInquiry } from '../../world/zone/inquiries.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'
import { answer, ask, inquiries } from '../../world/zone/inquiries.ts'
import { offersFor, zoneGoods, zoneGoodsFacts } from '../../world/zone/zone-goods.ts'
import { byNow, hour, minute } from '../moments.ts'
import { personName, phoneNumber } from '../names.ts'
import { cycle, Random } from '../random.ts'

const remarks = ['', '要求效期一年以上', '长期需求，望给予优惠', '', '急用，请尽快回复']
const words = ['电联', '加点可出', '不出省', '限医疗', '限终端', '货已备好，量大可再议']

/** The companies of the app's users ask and are asked in turn. */
const traders = ['1001', '1002', '1001', '1003']

/** Half an hour after an inquiry, and later, the companies answer. */
function letAnswer(random: Random, { asked, price, created }: Inquiry) {
  // Answers of one company run forward in time and end at the same point: for the first company
  // three come after 30, 60 and 90 minutes, a single one after 90. Each further company is half an
  // hour later.
  for (const [place, part] of asked.entries()) {
    const reader = `office ${part.orgId}`
    if (random.chance(0.7)) part.readBy.add(reader)
    if (!random.chance(0.5)) continue
    for (let count = random.between(1, 3); count > 0; count--) {
      answer(part, {
        loginId: reader,
        operatorName: personName(random),
        time: byNow(created, (place + 4 - count) * hour / 2),
        price: random.chance(0.7) ? Math.round(price * (0.98 + random.next() * 0.1)) : undefined,
        content: random.pick(words),
      })
    }
  }
}

/** `cloud` has asked all five last, and what they say shows every way to answer. */
function askEveryKind(all: Inquiry[], about: Omit<NewInquiry, 'orgIds'>) {
  const { asked, created } = ask(all, { ...about, orgIds: ['1002', '2004', '2005', '2006', '2001'] })
  // Taken in the order of `orgIds` above; the fourth, 2006, is skipped and stays without an
  // answer.
  const [orderable, unfiled, lacking, , spoken] = asked
  const said = (minutes: number, price?: number, content = '') =>
    ({ loginId: 'office', operatorName: '销售部', time: byNow(created, minutes * minute), price, content })
  // The same company answers twice, the second time with a lower price.
  answer(orderable!, said(5, about.price + 60, '量大可再议'))
  answer(orderable!, said(20, about.price + 20, '按此价执行'))
  answer(unfiled!, said(8, about.price))
  answer(lacking!, said(9, about.price - 10))
  // An answer in words only, without a price.
  answer(spoken!, said(12, undefined, '电联 '))
}

starts(inquiries, (world) => {
  const random = new Random(52)
  const all: Inquiry[] = []
  // Products with at least eight offers, so that there are enough companies to ask.
  const offered = [...world.of(zoneGoods)].filter(([, { offers }]) => offers.length > 7).map(([productId]) => world.goods.get(productId)!)
  // What an inquiry says apart from whom it asks. It is dated back from 18:00 today: 0.1 days ago
  // means 15:36, before `byNow` has its say. Each sixth place leaves out the contact.
  const about = ({ productCode, cost }: Product, orgId: string, daysAgo: number, place: number): Omit<NewInquiry, 'orgIds'> => {
    const operatorName = personName(random)
    return {
      ...zoneGoodsFacts(world, productCode),
      orgId,
      operatorName,
      created: byNow(midnight(), 18 * hour - daysAgo * DAY),
      quantity: random.between(1, 40) * 50,
      price: Math.round(cost * 0.98),
      contactName: place % 6 ? operatorName : '',
      contactPhone: place % 6 ? phoneNumber(200 + place) : '',
      remark: cycle(remarks, place),
    }
  }
  // Counting down makes the oldest first: place 60 lies 30 days back, place 1 half a day.
  for (let place = 60; place > 0; place--) {
    const [trader, other] = [cycle(traders, Math.floor(place / 2)), cycle(['2007', '2013', '2021', '2030'], place)]
    const isAsked = place % 2 === 0
    const buyer = isAsked ? other : trader
    // A company can only be asked about something it offers, so the choice is narrowed when the
    // app's company is the one asked.
    const product = random.pick(isAsked
      ? offered.filter(({ productId }) => world.of(zoneGoods).get(productId)!.offers.some(({ orgId }) => orgId === trader))
      : offered)
    const others = random.some(offersFor(world, buyer, product.productCode).map(offer => offer.orgId), random.between(1, 4))
    // The app's company may also be among the drawn ones; the set keeps it from being asked twice.
    const inquiry = ask(all, { ...about(product, buyer, place / 2, place), orgIds: isAsked ? [...new Set([trader, ...others])] : others })
    // The newest ones to the app's users wait for them.
    if (!isAsked || place > 16) letAnswer(random, inquiry)
    // Of places 31 to 60, those not divisible by 3 are over: 59 is, 60 is not.
    inquiry.isEnded = place > 30 && place % 3 > 0
  }
  askEveryKind(all, about(world.goods.get('p1001')!, '1001', 0.1, 1))
  return all
})
