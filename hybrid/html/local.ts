import { settings } from '../../src/settings'
import { captchaTitle, passedTitle } from '../../src/core/session/captcha-title'

/** The script of the captcha page, which the app shows in a frame of its own. */

interface Outcome {
  /** 0 when the verification was passed, 2 when the user closed it. */
  ret: number
  randstr?: string
  ticket?: string
}

type Verification = new (appId: string, done: (outcome: Outcome) => void, options: { needFeedBack: boolean }) => { show: () => void }

const longestWait = 10_000

function report(title: string) {
  document.title = title
  window.parent.postMessage({ action: title }, location.origin)
}

function finish({ ret, randstr = '', ticket = '' }: Outcome) {
  if (ret === 0)
    report(passedTitle({ randomStr: randstr, code: ticket }))
  if (ret === 2)
    report(captchaTitle.closed)
}

/** A service that is down must not lock everyone out: the back end decides what such a ticket is worth. */
const passWithout = () => finish({
  ret: 0,
  randstr: `@${Math.random().toString(36).slice(2)}`,
  ticket: `terror_1001_${Math.floor(Date.now() / 1000)}`,
})

function start() {
  try {
    // The class is the service's; its script puts it on the window.
    const Captcha = (window as unknown as Record<string, Verification>)[settings.captchaClass]!
    new Captcha(settings.captchaAppId, finish, { needFeedBack: false }).show()
    document.title = captchaTitle.ready
  }
  catch {
    passWithout()
  }
}

const script = document.createElement('script')
const loaded = new Promise((resolve) => { script.onload = script.onerror = resolve })
const tooLate = new Promise((resolve) => { setTimeout(resolve, longestWait) })
script.src = settings.captchaScript
document.head.append(script)
void Promise.race([loaded, tooLate]).then(start)
