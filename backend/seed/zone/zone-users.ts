/*
 * Gives two logins their delivery addresses, kept as lists within a list, with periods laid around
 * today. Some are running, one has yet to begin, some have run out, and some have no period at
 * all.
 */
import type { KeptAddress } from '../../world/zone/zone-users.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'
import { now } from '../moments.ts'
import { zoneUsers } from '../../world/zone/zone-users.ts'
import { phoneNumber } from '../names.ts'

/**
 * Id and phone both follow from the number, so `chosenId` can name an address as `za1`. Where
 * `ends` is a midnight less 1000, the period stops at the last second of the day before.
 */
const address = (number: number, receiverName: string, receiverAddr: string, more: Partial<KeptAddress> = {}): KeptAddress =>
  ({ id: `za${number}`, receiverName, receiverTel: phoneNumber(500 + number), receiverAddr, ...more })

/** One user has chosen where he receives, the other has yet to. */
starts(zoneUsers, () => new Map([
  ['cloud', {
    chosenId: 'za1',
    addresses: [
      [
        address(1, '尹嘉木', '浙江省杭州市临平区青禾路168号沐溪物流中心一号库', { starts: midnight(200), ends: midnight(-200) - 1000 }),
        address(2, '邵亦安', '浙江省杭州市萧山区迎宾路12号冷链库', { starts: midnight(-10), ends: midnight(-375) - 1000 }),
      ],
      [],
      [
        address(3, '卢望舒', '浙江省嘉兴市南湖区望江街86号', { starts: midnight(400), ends: midnight(20) - 1000 }),
        address(4, '詹乐言', '浙江省湖州市吴兴区杏林巷3号', { starts: midnight(800), ends: midnight(90) - 1000, isBarred: true }),
        address(5, '柯景行', '浙江省绍兴市越城区长乐街210号综合楼二层收货处，送货前请先电话联系仓库值班人员'),
      ],
    ],
  }],
  ['twoorgs', {
    addresses: [[
      address(6, '骆南乔', '江西省南昌市青山湖区学府路99号沐溪物流园', { starts: midnight(30), ends: now + 300 * DAY }),
      address(7, '祝书瑶', '浙江省杭州市临平区青禾路168号沐溪物流中心二号库'),
    ]],
  }],
]))
