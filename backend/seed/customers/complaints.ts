/*
 * Makes up the complaints that the world starts with. Approved customers at odd places each get
 * one, and its position in that list decides the rest: the subject, the age, the pictures and how
 * far the handling has come. Subjects and courses are taken in turn from lists of four and five,
 * so the same pair returns only after twenty complaints.
 */
import type { Complaint } from '../../world/customers/complaints.ts'
import { complaints } from '../../world/customers/complaints.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'
import { cycle, Random } from '../random.ts'

const matters = [
  ['配送问题', '送货不及时', '订单已经三天了还没有送到，店里已经断货，请尽快处理。'],
  ['商品问题', '外包装破损', '收到的两盒药外包装被压坏，无法上架销售。'],
  ['服务问题', '业务员响应慢', '咨询活动价格一直没有回复，希望能有人及时联系我们。'],
  ['发票问题', '未收到发票', '上个月的发票到现在还没有收到，影响我们入账。'],
] as const

/**
 * One step of a complaint. The courses leave out time and isRead, because both depend on when the
 * complaint was made and on which step is the last.
 */
type Steps = Complaint['steps'][number]

/** How far complaints have come: nobody has seen the first, the last closed by itself. */
const courses: ((buyer: string) => Omit<Steps, 'time' | 'isRead'>[])[] = [
  () => [],
  () => [
    { operator: '平台客服', operation: 'ACCEPT', complaintPath: 'PLATFORM', replyContent: '' },
    { operator: '平台客服', operation: 'TRANSFER', complaintPath: 'PLATFORM', replyContent: '' },
  ],
  buyer => [
    { operator: '平台客服', operation: 'TRANSFER', complaintPath: 'PLATFORM', replyContent: '' },
    {
      operator: 'sales',
      operation: 'ACCEPT_REPLY',
      complaintPath: 'COMPANY',
      replyContent: '非常抱歉给您带来不便，我们已经联系仓库核实情况，今天下午会安排专人上门处理，处理结果会第一时间电话告知您，感谢您的理解与支持。',
    },
    { operator: buyer, operation: 'ACCEPT_REPLY', complaintPath: 'BUYER', replyContent: '好的，等你们的消息。' },
  ],
  buyer => [
    { operator: '商家客服', operation: 'ACCEPT', complaintPath: 'COMPANY', replyContent: '' },
    { operator: buyer, operation: 'CLOSE', complaintPath: 'BUYER', replyContent: '' },
  ],
  () => [{ operator: 'system', operation: 'AUTO_CLOSE', complaintPath: 'PLATFORM', replyContent: '' }],
]

/** Newest first; one customer in two has complained. */
starts(complaints, ({ customers }) => {
  // The fixed seed gives the same times of day on every start.
  const random = new Random(31)
  // The index counts all customers, not just the approved ones, so a customer's state does not
  // shift which of the others complain.
  const complaining = [...customers.values()].filter((customer, index) => customer.approveStat === 'APPROVE_SUCCESS' && index % 2 === 1)
  return complaining.map((customer, index) => {
    const [complaintType, typeDesc, complaintDesc] = cycle(matters, index)
    // Complaints are four days apart: the first is from yesterday, the second from five days ago.
    // The minutes fall between 9:00 and 17:00, too little to upset the order.
    const created = midnight(index * 4 + 1) + random.between(9 * 60, 17 * 60) * 60_000
    // The first two complaints are unseen, and every third has no pictures; the first shows p1002
    // and p1003, the second p1004 and p1005. Steps follow at intervals of DAY / 8, three hours,
    // and only the last one is unread. A course without steps leaves the list empty.
    return {
      complaintId: `ts${1001 + index}`,
      buyersId: customer.buyersId,
      created,
      complaintType,
      typeDesc,
      complaintDesc,
      pictures: index % 3 === 2 ? undefined : [1, 2].map(number => `/pictures/goods/p${1001 + index * 2 + number}.png`),
      isSeen: index > 1,
      steps: cycle(courses, index)(customer.userName)
        .map((step, place, all) => ({ ...step, time: created + (place + 1) * DAY / 8, isRead: place < all.length - 1 })),
    }
  })
})
