/*
 * Answers the lookups a credit application form makes: companies, customers, credit accounts,
 * their figures, and whether an application is already running. Customer lookups go through
 * customersAsked, which checks the company against the caller's organisations before it reads
 * customers. From the customer the handlers reach the accounts, and from an account its figures or
 * running applications. Refusals leave through refuse, while a missing credit account is reported
 * inside a normal answer.
 */
import type { Context } from 'hono'
import type { CreditValidation } from '../../../src/records/customers/credit-application.ts'
import type { Env } from '../../caller.ts'
import { refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { runningFor } from '../../world/approval/applications.ts'
import { accountsOf, figuresOf } from '../../world/approval/customer-figures.ts'
import { postOf } from '../../world/approval/posts.ts'
import { customersOf } from '../../world/customers/customers.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { approvalCaller, success } from './service.ts'

export const creditQueries = family()

const grab = '/openApi/process/credit/grabData'
/**
 * A fault changes only the inner HEAD to RESULT '1'; the outer status stays '200', so a caller has
 * to look at both.
 */
const response = (content: object, fault?: string) =>
  success({ RESPONSE: { HEAD: fault ? { COMMENTS: '失败', RESULT: '1', ERRORINFO: fault } : { COMMENTS: '成功', RESULT: '0' }, ...content } })

/**
 * The bodies of these queries share this shape, but each query reads only the fields it needs, so
 * the handlers treat them as possibly absent.
 */
interface Question {
  company: string
  clientName: string
  clientCode: string
  creditAccountType: string
  type: string | number
  orgId: string
}

/** The customers of the branch company that the question names. */
function customersAsked(c: Context<Env>, company = '') {
  const { salesmanId, orgIds } = approvalCaller(c)
  // An absent company has become an empty string here and is held against orgIds like any other
  // value.
  if (!orgIds.includes(company)) refuse('403', '您不属于该分公司')
  return customersOf(c.get('world'), company, salesmanId)
}

/**
 * The code is sought only among the customers that customersAsked returns, so one outside that
 * list gets the same answer as a code that does not exist.
 */
const customerAsked = (c: Context<Env>, { company, clientCode }: Partial<Question>) =>
  customersAsked(c, company).find(customer => customer.buyersNo === clientCode) ?? refuse('1', '没有查到该客户')

creditQueries.post(`${grab}/getOrg`, async (c) => {
  const { orgId } = postOf(approvalCaller(c), (await bodyOf<Question>(c)).orgId)
  return success([{ COMPANYCODE: orgId, NAME: organisationOf(orgId).merchantNm }])
})

creditQueries.post(`${grab}/getCDPCreditInfo`, async (c) => {
  const question = await bodyOf<Question>(c)
  const world = c.get('world')
  // The type may be a number or text, so it is compared as text. Type 1 searches by name, and an
  // absent clientName matches every customer because each string includes the empty one.
  if (String(question.type) === '1') {
    const found = customersAsked(c, question.company).filter(customer => customer.buyersNm.includes(question.clientName ?? ''))
    return response({ LIST: found.map(({ buyersNm, buyersNo }) => ({ CUSTOMERNAME: buyersNm, CUSTOMERCODE: buyersNo })) })
  }
  const customer = customerAsked(c, question)
  const accounts = accountsOf(world, customer)
  // Type 2 lists the customer's accounts; with none, ISOPENED is '否' and the child table is empty.
  if (String(question.type) === '2') {
    return response({ LIST: [{
      ISOPENED: accounts.length ? '是' : '否',
      CHILD_TABLE_LIST: accounts.map(({ code, name }) => ({ CREDITACCOUNTCODE: code, CREDITACCOUNTNAME: name })),
    }] })
  }
  // Other types, such as the 3 used in the test, ask for the figures of one account, chosen by its
  // code.
  const account = accounts.find(({ code }) => code === question.creditAccountType)
  return account ? response({ LIST: [figuresOf(world, customer, account)] }) : response({}, '没有查到该资信账户')
})

const inApproval = (isExisted: boolean) => success({ isExisted, msg: isExisted ? '该客户已有审批中的超信申请，请勿重复提交' : '' })

creditQueries.post(`${grab}/getCDPCreditProcessInApprove`, async (c) => {
  const question = await bodyOf<Question>(c)
  const customer = customerAsked(c, question)
  const account = accountsOf(c.get('world'), customer).find(({ code }) => code === question.creditAccountType)
  // An application may be found under the account's code or its name, and one hit is enough. An
  // unknown account leaves both keys undefined; they are skipped and the answer is false.
  return inApproval([account?.code, account?.name].some(key => key && runningFor(c.get('world'), customer.buyersNo, key)))
})

creditQueries.post(`${grab}/getCreditProcessInApprove`, async (c) => {
  // With no account or just one, the customer is looked up without an account key.
  const customer = customerAsked(c, await bodyOf<Question>(c))
  // With several accounts, each is looked at when it is chosen.
  return inApproval(accountsOf(c.get('world'), customer).length < 2 && Boolean(runningFor(c.get('world'), customer.buyersNo)))
})

creditQueries.post(`${grab}/getCustom`, async (c) => {
  const question = await bodyOf<Question>(c)
  if (question.type === '1') {
    const found = customersAsked(c, question.company).filter(customer => customer.buyersNm.includes(question.clientName ?? ''))
    return response({ LIST: found.map(({ buyersNm, buyersNo }) => ({ CLIENTNAME: buyersNm, CLIENTCODE: buyersNo })) })
  }
  const accounts = accountsOf(c.get('world'), customerAsked(c, question))
  // Accounts are listed only when there is a choice. A single account gives an empty list, and
  // getCustomInfo then falls back to that account by itself.
  return response({ LIST: accounts.length > 1 ? accounts.map(({ code, name }) => ({ CLIENTCODE: code, CLIENTNAME: name })) : [] })
})

creditQueries.post(`${grab}/getCustomInfo`, async (c) => {
  const question = await bodyOf<Question>(c)
  const world = c.get('world')
  const customer = customerAsked(c, question)
  const accounts = accountsOf(world, customer)
  // An unmatched code takes the first account. A customer without accounts leaves this undefined,
  // which gives figures for a zero limit and debt and an empty OPENDATE.
  const account = accounts.find(({ code }) => code === question.creditAccountType) ?? accounts[0]
  return response({
    INFO: {
      ...figuresOf(world, customer, account ?? { limit: 0, debt: 0 }),
      CLIENTCODE: customer.buyersNo,
      CLIENTNAME: customer.buyersNm,
      OPENDATE: account ? '2024-01-01' : '',
      CLIENTTYPE: '终端',
      PROCESSCTYPE: customer.buyerTypeCode === '1' ? '公立' : '空',
      DSO: customer.creditDays,
    },
    REASON: { Reason: '' },
  })
})

/**
 * The highest amount of one application, itself still allowed: 1000000 passes and 1000001 is
 * refused.
 */
const most = 1_000_000

creditQueries.post('/openApi/process/credit/validateApplyCredit', async (c) => {
  // Called for its refusal when nobody is signed in; the salesman it returns is not needed.
  approvalCaller(c)
  const { applyMoney } = await bodyOf<CreditValidation>(c)
  // The answer is the bare flag and msg, without the envelope that success puts around data.
  return c.json(Number(applyMoney) > most ? { flag: false, msg: '单次申请额度不能超过100万元' } : { flag: 1, msg: '' })
})
