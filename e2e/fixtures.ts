import type { Browser, BrowserContext, Locator, Page } from '@playwright/test'
import { test as base, expect } from '@playwright/test'
import { spellings } from '../backend/spelling'
import { commonPassword, rememberedSession } from './signed-in'

export { expect }

/** The app in a world of its own: nothing that another journey does shows here. */
export function appOn(page: Page) {
  const passVerification = () => page.frameLocator('iframe').getByRole('button', { name: '点击完成验证' }).click()
  return {
    passVerification,

    /** Fills in the login page and presses the button. */
    async submitLogin(account: string, password = commonPassword) {
      await page.getByPlaceholder('请输入账号').fill(account)
      await page.getByPlaceholder('请输入密码').fill(password)
      await page.getByLabel('已阅读并同意').check()
      await page.getByRole('button', { name: /^登\s+录$/ }).click()
    },

    /** Passes the verification too; what follows depends on the account. */
    async tryLogin(account: string, password?: string) {
      await this.submitLogin(account, password)
      await passVerification()
    },

    /** Makes it the phone of this user, who has signed in before and serves the customer with this number, if any; `open` starts it. */
    async as(account: string, buyersNo?: string) {
      const remembered = await rememberedSession(page.request, account, buyersNo)
      await page.goto('/operator/settings') // a page of the same address, without the app
      await page.evaluate((remembered) => {
        for (const [name, value] of Object.entries(remembered))
          localStorage.setItem(name, JSON.stringify(value))
      }, remembered)
    },

    /** Starts the app at the tabs of this user, who has signed in before. */
    async signIn(account = 'sales', buyersNo?: string) {
      await this.as(account, buyersNo)
      await page.goto('/')
      await expect(page).toHaveURL(/pages\/tab-bar\/index/)
    },

    /** Goes to this tab of the shell, also from another one: of taps that follow each other within 300 ms only the first counts. */
    async toTab(name: string) {
      await page.waitForTimeout(300)
      await page.getByRole('navigation').getByRole('button', { name, exact: true }).click()
    },

    /** Starts the app anew at this address, as if it had been typed. */
    async open(address: string) {
      await page.goto('about:blank')
      await page.goto(`/#/${address}`)
    },

    /** Loads the app anew on a page that it had opened itself. */
    async resume(address: string) {
      // Away from the app, which may still write its own address, such as when a question opens over the first page.
      await page.goto('/operator/settings')
      await page.evaluate(address => history.replaceState({ position: 0 }, '', `/#/${address}`), address)
      await page.reload()
    },

    /**
     * Taps, and taps the same place again 450 ms later. The app hears of the second tap when it says `news`, as on a busy phone:
     * what that tap hits is always the same then.
     */
    async tapInDoubt(button: Locator, news: string) {
      await button.click({ trial: true }) // its panel has come in
      await button.evaluate(async (button, news) => {
        const { x, y, width, height } = button.getBoundingClientRect()
        const [clientX, clientY] = [x + width / 2, y + height / 2]
        const begun = performance.now()
        function tap(after: number) {
          const event = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX, clientY })
          Object.defineProperty(event, 'timeStamp', { value: begun + after })
          document.elementFromPoint(clientX, clientY)!.dispatchEvent(event)
        }
        tap(0)
        do await new Promise(requestAnimationFrame)
        while (!document.body.innerText.includes(news))
        tap(450)
      }, news)
    },

    /** The user looks at another app and comes back, after so many minutes by the phone's clock. */
    leaveAndComeBack: (minutes = 0) => page.evaluate((minutes) => {
      const { now } = Date
      for (const state of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
        Object.defineProperty(document, 'hidden', { value: state === 'hidden', configurable: true })
        document.dispatchEvent(new Event('visibilitychange'))
        Date.now = () => now() + minutes * 60_000 // from his leave on
      }
      Date.now = now
    }, minutes),

    /** The server does what it is next asked here, and the app never hears of it. */
    loseAnswer: (path: RegExp) => page.route(path, async (route) => {
      await route.fetch()
      await route.abort()
    }, { times: 1 }),

    /** What the server answers here takes its time on the way: nothing that has changed since is in it. */
    answerLate: (path: RegExp) => page.route(path, async (route) => {
      const response = await route.fetch()
      await new Promise(done => setTimeout(done, 1500))
      await route.fulfill({ response })
    }),

    /** Taps beside the panel. While that is still coming in, such a tap does nothing. */
    async tapBeside() {
      await expect(page.locator('[class*="-enter-active"]')).toHaveCount(0)
      await page.mouse.click(20, 20)
    },

    /**
     * Waits until the app says this, or has said it since the last tap: a toast is gone before a busy machine looks again. What became
     * of a lost answer is said only after three looks for it.
     */
    says: (text: string, why?: string) =>
      expect(page.locator('html'), why).toHaveAttribute('said', new RegExp(text), { timeout: 30_000 }),

    stored: (key: string): Promise<unknown> => page.evaluate(key => JSON.parse(localStorage.getItem(key) ?? 'null'), key),

    /**
     * Lets it happen right before the server answers what the app asks next here. A short time that begins with the
     * answer isn't over before the page has opened, however busy the machine is.
     */
    beforeAnswer: (path: RegExp, happen: () => Promise<unknown>) => page.route(path, async (route) => {
      await happen()
      await route.continue()
    }, { times: 1 }),

    /** Lets something happen outside the app, such as a customer's payment. */
    async operator<Data>(path: string, data?: object): Promise<Data> {
      const answer = await page.request.fetch(`/operator/${path}`, { method: data ? 'POST' : 'GET', data })
      return (await answer.json()).data
    },
  }
}

/**
 * The app shows the page below at once, while the browser is still on its way back to it. Until it has arrived, a reload would
 * open the closed page again, and a step back would count from there.
 */
async function waitForBrowser(page: Page) {
  await page.addInitScript(() => {
    const go = history.go.bind(history)
    const mark = (isMoving: boolean) => document.documentElement.toggleAttribute('moving', isMoving)
    history.go = (steps) => {
      mark(true)
      go(steps)
    }
    window.addEventListener('popstate', () => mark(false))
  })
  for (const step of ['reload', 'goBack'] as const) {
    const take = page[step].bind(page)
    page[step] = async (options) => {
      await page.locator('html:not([moving])').waitFor({ state: 'attached' })
      return take(options)
    }
  }
}

/** Its pages themselves note what is said in them from one tap to the next. */
const noteToasts = (context: BrowserContext) => context.addInitScript(() => {
  const note = (before: string) => {
    const said = document.querySelector('.notice .box')?.textContent ?? ''
    document.documentElement.setAttribute('said', before.includes(said) ? before : `${before}\n${said}`)
  }
  new MutationObserver(() => note(document.documentElement.getAttribute('said') ?? ''))
    .observe(document, { childList: true, characterData: true, subtree: true })
  window.addEventListener('pointerdown', () => note(''), true)
})

/** A journey fails when the browser's console shows an error. */
export const test = base.extend<{ app: ReturnType<typeof appOn> }>({
  page: async ({ page, context, baseURL }, use, info) => {
    // By its title, so that it is the same in every run. Where the journey fails, its output names it.
    const names = Object.keys(spellings)
    const spelling = process.env.SPELLING ?? names[info.title.length % names.length]!
    await info.attach('SPELLING', { body: spelling })
    await context.addCookies([
      // A worker plays one journey after the other, so there are never more worlds than workers.
      { name: 'world', value: String(info.parallelIndex), url: baseURL },
      { name: 'spelling', value: spelling, url: baseURL },
    ])
    await context.request.post('/operator/reset')
    await waitForBrowser(page)
    await noteToasts(context)
    // Where the last route is taken away, the browser leaves a request unanswered now and then: one that comes with the first
    // stays. Without any it has a cache, and a page opens in half the time.
    const route = page.route.bind(page)
    page.route = async (...what) => {
      page.route = route
      await route(/^never$/, () => {})
      return route(...what)
    }
    const errors: string[] = []
    page.on('pageerror', error => errors.push(error.message))
    // ERR_FAILED is the browser's word for what a journey itself cuts off.
    page.on('console', message => message.type() === 'error' && !message.text().includes('ERR_FAILED') && errors.push(message.text()))
    await use(page)
    // What is still on its way then, such as a late answer, is no fault.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    expect(errors).toEqual([])
  },
  app: async ({ page }, use) => use(appOn(page)),
})

/** A colleague at a phone of his own, in the same world. */
export async function colleague(browser: Browser, page: Page, account: string) {
  const context = await browser.newContext()
  await context.addCookies(await page.context().cookies())
  await noteToasts(context)
  const own = await context.newPage()
  await appOn(own).signIn(account)
  return { page: own, app: appOn(own) }
}
