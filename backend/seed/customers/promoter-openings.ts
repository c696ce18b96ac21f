/*
 * Opens three accounts on behalf of one promoter and leaves each in another state: approved,
 * refused and waiting. Every opening goes through the same function as a real application, and
 * only then is its state set on the new customer. The organisation must be known beforehand,
 * because the application carries its merchant.
 */
import type { Application } from '../../world/customers/applications.ts'
import type { World } from '../../world/world.ts'
import { returnReasons } from '../../world/customers/applications.ts'
import { openAccount } from '../../world/customers/open-account.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { regionOf } from '../../world/regions.ts'

const promoter = { orgId: '1001', salesmanId: 's4' }

const openings = [
  { buyersNm: '杭州听松中医诊所', districtId: '330106', approveStat: 'APPROVE_SUCCESS' },
  { buyersNm: '嘉兴望湖诊所', districtId: '330402', approveStat: 'APPROVE_FAILURE' },
  { buyersNm: '杭州晴川诊所', districtId: '330108', approveStat: 'WAIT_APPROVE' },
] as const

/**
 * The index tells the applications apart in address, login and account. It has to stay a single
 * digit for the login number to keep its length, and the purchaser names are only enough for three
 * openings.
 */
const application = ({ buyersNm, districtId }: typeof openings[number], index: number): Application => ({
  ...regionOf(districtId),
  merchantId: organisationOf(promoter.orgId).merchantId,
  merchantNm: organisationOf(promoter.orgId).merchantNm,
  buyersId: '',
  userEttleAccountRelId: '',
  buyersNm,
  receiverAddr: `松风路${index + 1}8号`,
  loginMobileId: `1990000071${index}`,
  accountId: `opened${index + 1}`,
  isUsePhoneNum: 'N',
  recommendCode: '',
  otherBuyersId: null,
  businessLicenseSavaVo: {
    buyerTypeCode: '1',
    licenseData: ['24', '19', '10'].map(value => ({
      buyersLicenseRelId: '',
      value,
      imgFiles: [{ fileId: `${buyersNm}-${value}`, fileUrl: `/samples/${value}/${encodeURIComponent(buyersNm)}.png` }],
      customerLicenseEndDate: '',
      isForever: 'Y',
      ...value === '10' && { purchaserName: ['纪云舟', '白若溪', '顾星野'][index], proxyScope: '采购' },
    })),
  },
})

/** A promoter has applied for an account in each state. They are new: nothing else that the seeds made knows of them. */
export function applyForAccounts(world: World) {
  openings.forEach((opening, index) => {
    // The application has an empty buyersId; the real one is what openAccount returns, and the
    // customer can be looked up by it at once.
    const buyersId = openAccount(world, promoter, application(opening, index))
    world.customers.get(buyersId)!.approveStat = opening.approveStat
    // The reason is kept apart from the customer, under his id, and only the refused one gets it.
    if (opening.approveStat === 'APPROVE_FAILURE') world.of(returnReasons).set(buyersId, '执业许可证照片不清晰，请重新拍摄后提交')
  })
}
