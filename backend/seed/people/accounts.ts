import { allRights } from '../../world/people/permissions.ts'
import { phoneNumber } from '../names.ts'

/** Everyone signs in with it. */
export const commonPassword = '123456'

interface AccountSeed {
  loginId: string
  name: string
  /** What the account is there to show; printed when the server starts. */
  about: string
  memberType: string
  orgIds: string[]
  rights: string[]
  isVisitLc?: boolean
  paysInMiniProgram?: boolean
  expired?: boolean
  /** A company that has taken the user on and waits for him to confirm it. */
  invitedBy?: string
  /** No phone is bound to it. */
  isWithoutPhone?: boolean
}

const few = ['IndexCustomerList', 'IndexAllOrder', 'IndexVarietyInquiry', 'BuyersQualifications']

export const accountSeeds: (AccountSeed & { mobile: string })[] = [
  { loginId: 'sales', name: '沈知夏', about: '业务员，全部权限，团队负责人', memberType: 'SALESMAN', orgIds: ['1001'], rights: allRights },
  { loginId: 'fresh', name: '林初晴', about: '业务员，少量权限（不能下单）', memberType: 'SALESMAN', orgIds: ['1001'], rights: few },
  { loginId: 'maker', name: '顾景行', about: '厂家业务员', memberType: 'MANUFACTURER_SALESMAN', orgIds: ['1001'], rights: allRights },
  { loginId: 'promoter', name: '叶南乔', about: '自然人推广员，两个机构', memberType: 'NATURAL_PERSON_SALESMAN', orgIds: ['1001', '1002'], rights: [] },
  { loginId: 'agent', name: '温向晚', about: '外部自然人推广员', memberType: 'EXTERNAL_NATURAL_PERSON_SALESMAN', orgIds: ['1001'], rights: [] },
  {
    loginId: 'twoorgs',
    name: '程书瑶',
    about: '业务员，两个机构（可切换商家），可进入蓝仓，未绑定手机',
    memberType: 'SALESMAN',
    orgIds: ['1001', '1002'],
    rights: allRights,
    isVisitLc: true,
    isWithoutPhone: true,
  },
  {
    loginId: 'cloud',
    name: '阮清和',
    about: '业务员，可进入蓝仓，客户在小程序中付款',
    memberType: 'SALESMAN',
    orgIds: ['1001'],
    rights: allRights,
    isVisitLc: true,
    paysInMiniProgram: true,
  },
  {
    loginId: 'joining',
    name: '骆思齐',
    about: '业务员，登录时确认入职另一公司',
    memberType: 'SALESMAN',
    orgIds: ['1001'],
    rights: allRights,
    invitedBy: '1003',
  },
  { loginId: 'expired', name: '祝之恒', about: '已超过服务期限', memberType: 'SALESMAN', orgIds: ['1001'], rights: allRights, expired: true },
  { loginId: 'buyer', name: '许子衿', about: '客户账号，不能登录澜禾通', memberType: 'BUYERS', orgIds: ['1001'], rights: [] },
].map((seed, index) => ({ ...seed, mobile: seed.isWithoutPhone ? '' : phoneNumber(index + 1) }))

/** The rest of the first team; they sign in with their employee numbers. One has no phone. */
export const colleagues: (AccountSeed & { mobile: string })[] = ['陆明远', '江若溪', '苏云舒', '薛敬之', '柯雨棠'].map((name, index) => ({
  loginId: `MX00${index + 10}`,
  name,
  about: '团队成员',
  memberType: 'SALESMAN',
  orgIds: ['1001'],
  rights: allRights,
  mobile: name === '柯雨棠' ? '' : phoneNumber(index + 11),
}))
