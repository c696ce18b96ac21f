import type { BuyersAccount } from '../../../src/records/customers/registration.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { invoiceHead } from './invoice-heads.ts'
import { md5, salted } from '../../passwords.ts'

const isPhone = (text: string) => /^1\d{10}$/.test(text)

/** Where an account is opened; a customer whose application is sent again may keep what he has. */
interface Place { orgId: string, buyersId?: string }

const customersAt = (world: World, { orgId, buyersId }: Place) =>
  [...world.customers.values()].filter(customer => customer.orgId === orgId && customer.buyersId !== buyersId)

export function checkName(world: World, place: Place, buyersNm = '') {
  if (!buyersNm.trim()) refuse('1', '请输入机构（企业）名称')
  if (customersAt(world, place).some(customer => customer.buyersNm === buyersNm.trim())) refuse('1', '该客户在当前公司已开户建档，请勿重复提交')
}

export function checkCreditCode(world: World, place: Place, creditCode = '') {
  if (creditCode && customersAt(world, place).some(customer => invoiceHead(customer).tfn === creditCode)) refuse('1', '该统一社会信用代码已在当前公司建档')
}

/** A customer may sign in with one phone at several organisations, but it belongs to nobody else. */
export function checkPhone(world: World, place: Place, phone = '') {
  if (!isPhone(phone)) refuse('1', '请输入正确的手机号')
  const isTaken = customersAt(world, place).some(customer => customer.userMobile === phone)
    || world.accounts.some(account => account.mobile === phone && (account.memberType !== 'BUYERS' || account.orgIds.includes(place.orgId)))
  if (isTaken) refuse('1', '该手机号已被注册')
}

/** Passwords that are empty or can be guessed are known by their digests. */
const digestOf = (password: string) => salted(md5(password))

/** The phone as account needs no password here: its first login is by SMS code. */
export function checkLogin(
  world: World,
  { isUsePhoneNum, accountId = '', loginMobileId = '', password, confirmPassword }: Partial<BuyersAccount>,
) {
  if (isUsePhoneNum === 'Y') return
  if (!accountId.trim()) refuse('1', '请输入用户名')
  if (world.accounts.some(account => account.loginId === accountId && account.mobile !== loginMobileId)) refuse('1', '该用户名已被使用')
  if (!password || password !== confirmPassword) refuse('1', '两次密码输入不一致')
  if (password === digestOf('')) refuse('1', '请输入密码')
  if ([accountId, loginMobileId].some(text => password === digestOf(text))) refuse('1', '密码不能与用户名或手机号相同')
}
