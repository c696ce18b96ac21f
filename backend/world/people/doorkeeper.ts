import { randomInt, randomUUID } from 'node:crypto'
import { refuse } from '../../answer.ts'

export interface Session {
  loginId: string
  orgId: string
  /** The customer being served. */
  buyersId?: string
  /** Shows that its user has the phone of his account. */
  proofToken?: string
}

interface Holder { loginId: string, mobile: string }

export const unproven = '手机号验证已失效，请重新验证'

const minutes = 60_000

/** Sessions and what leads to them: verification tickets, SMS codes, one-time passes and proofs of having a phone. */
export function doorkeeper() {
  const sessions = new Map<string, Session>()
  const tickets = new Map<string, string>()
  const smsCodes = new Map<string, { code: string, until: number, triesLeft: number }>()
  const passes = new Map<string, { pass: string, until: number }>()
  const proofs = new Map<string, { loginId: string, mobile: string, until: number }>()

  function checkSms(mobile: string, code: string) {
    const sent = smsCodes.get(mobile)
    if (!sent || sent.until < Date.now() || sent.triesLeft < 1) refuse('1', '验证码已失效，请重新获取')
    if (sent.code !== code) {
      sent.triesLeft--
      refuse('1', '验证码错误')
    }
  }

  function checkProof(token: string, { loginId, mobile }: Holder) {
    const proof = proofs.get(token)
    if (proof?.loginId !== loginId || proof.mobile !== mobile || proof.until < Date.now()) refuse('1', unproven)
  }

  return {
    sessions,

    open(session: Session) {
      const token = randomUUID()
      sessions.set(token, session)
      return token
    },

    endSessions(loginId: string) {
      for (const [token, session] of sessions) if (session.loginId === loginId) sessions.delete(token)
    },

    issueTicket() {
      const ticket = `t03${randomUUID().replaceAll('-', '')}`
      const randstr = `@${randomUUID().slice(0, 4)}`
      tickets.set(ticket, randstr)
      return { ticket, randstr }
    },

    /** A ticket opens one door. */
    useTicket(ticket: string, randstr: string) {
      const isRight = tickets.get(ticket) === randstr
      tickets.delete(ticket)
      return isRight
    },

    sendSms(mobile: string) {
      const code = String(randomInt(100_000, 1_000_000))
      smsCodes.set(mobile, { code, until: Date.now() + 5 * minutes, triesLeft: 5 })
      console.info(`[短信] ${mobile} 验证码 ${code}`)
    },

    lastSms: (mobile: string) => smsCodes.get(mobile)?.code,

    /** The code stays good for the login that follows. */
    checkSms,

    useSms(mobile: string, code: string) {
      checkSms(mobile, code)
      smsCodes.delete(mobile)
    },

    /** Stands for the password once, right after the user has confirmed an entry. */
    issuePass(loginId: string) {
      const pass = randomUUID().replaceAll('-', '')
      passes.set(loginId, { pass, until: Date.now() + 2 * minutes })
      return pass
    },

    usePass(loginId: string, pass: string) {
      const issued = passes.get(loginId)
      if (!issued || issued.pass !== pass || issued.until < Date.now()) return false
      return passes.delete(loginId)
    },

    /**
     * Gives a proof to a user who has shown that he has the phone of the account: with it he may change password or phone
     * number.
     */
    issueProof({ loginId, mobile }: Holder) {
      const token = randomUUID()
      proofs.set(token, { loginId, mobile, until: Date.now() + 10 * minutes })
      return token
    },

    checkProof,

    useProof(token: string, holder: Holder) {
      checkProof(token, holder)
      proofs.delete(token)
    },
  }
}

export type Doorkeeper = ReturnType<typeof doorkeeper>
