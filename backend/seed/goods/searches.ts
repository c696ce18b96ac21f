/*
 * Seeds what customers have asked for: searches for goods they didn't find, applications for goods
 * they lack a licence for, and registrations for products out of stock. The searches are listed
 * newest first, with ids that fall along with the dates. Today's entries take their time through
 * `byNow`, since three in the afternoon may not have come yet when the world is built; for earlier
 * days a plain sum will do.
 */
import type { CustomerSearch } from '../../world/goods/searches.ts'
import { registrations } from '../../world/goods/registrations.ts'
import { customerSearches } from '../../world/goods/searches.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { byNow, hour } from '../moments.ts'

/** One of each kind that waits, with pictures and a link, and some that are done. */
starts(customerSearches, (): CustomerSearch[] => [
  {
    registrationId: 'xy1005',
    type: 'SEARCH',
    buyersId: 'b1002',
    registerProductNm: '安宫牛黄丸（双天然）',
    purchaseQuantity: 20,
    manufacturer: '不限',
    spec: '3g*1丸',
    unit: '盒',
    remarks: '老顾客指定，希望三天内有回复',
    pictList: [
      { picUrl: '/pictures/goods/p1020.png', picType: '0' },
      { picUrl: '/pictures/goods/p1022.png', picType: '0' },
      { picUrl: 'https://shop.example.com/goods/3021', picType: '1' },
    ],
    created: byNow(midnight(), 15 * hour),
  },
  {
    registrationId: 'xy1004',
    type: 'APPLY',
    buyersId: 'b1004',
    registerProductNm: '一次性使用无菌注射器',
    productCode: 'SP101293',
    nearTheMoonNum: 6,
    salesmancontacttel: '13800138021',
    reason: '缺少医疗器械经营许可证',
    remarks: '诊所每天都要用到，以前在别处购买，现在想统一在这里下单；许可证已经递交申请，预计下个月可以办好，到时马上上传。',
    created: byNow(midnight(), 10 * hour),
  },
  {
    registrationId: 'xy1003',
    type: 'SEARCH',
    buyersId: 'b1001',
    registerProductNm: '复方鳖甲软肝片',
    purchaseQuantity: 50,
    remarks: '',
    created: midnight(2) + 14 * hour,
  },
  {
    registrationId: 'xy1002',
    type: 'SEARCH',
    buyersId: 'b1005',
    registerProductNm: '进口氯雷他定糖浆',
    purchaseQuantity: 30,
    manufacturer: '原研厂家',
    spec: '60ml',
    unit: '瓶',
    processingResultRemarks: '已联系厂家，预计下周到货',
    created: midnight(6) + 14 * hour,
  },
  {
    registrationId: 'xy1001',
    type: 'APPLY',
    buyersId: 'b1006',
    registerProductNm: '枸杞子',
    nearTheMoonNum: 1,
    reason: '缺少食品经营许可证',
    created: midnight(9) + 14 * hour,
  },
])

// Both products start without lots, which gives customers a reason to register: `p1012` has index
// 11 in the range and is sold out, `p1021` has index 20 and is a zero-stock product. If the
// remainders in `goods.ts` or the order of the drugs change, choose other ids here.
starts(registrations, () => [
  { buyersId: 'b1002', productId: 'p1012', enquiryNumber: 40, salesmanId: 's1', created: byNow(midnight(), 13 * hour) },
  { buyersId: 'b1001', productId: 'p1021', enquiryNumber: 15, salesmanId: 's1', created: midnight(3) + 14 * hour },
])
