/*
 * Drives the small lab app in a browser to pin down how the page stack behaves: the order of a
 * page's moments, the ways back, what lies over a page, slow or failing files, and memory. The
 * tests tap buttons in the top window as a user would, or call the global `stack` inside the
 * browser. What the pages did is read from the global `log`, to which strings are added in order.
 * A test starts with the first page alone in the stack, so expected stacks begin with `home`
 * unless a reload, a relaunch or a direct address has left it out.
 */
import type { Page } from '@playwright/test'
import type { PageStack } from '../../src/platform/pages/stack'
import { expect, test } from '@playwright/test'

// Globals of the page under test.
declare const stack: PageStack
/**
 * Declared with `let` because `clearLog` puts a new array in its place.
 */
declare let log: string[]
/**
 * Exists only once the loader has been asked for `lab/slow`; calling it ends that wait.
 */
declare const arrive: () => void

const lab = `http://localhost:${process.env.LAB_PORT}/`

/**
 * Matches both the loader's trial fetch of `?FarPage` and the module `FarPage.vue`, so one route
 * holds back either.
 */
const farFile = /FarPage/

const logOf = (page: Page) => page.evaluate(() => log)
const clearLog = (page: Page) => page.evaluate(() => { log = [] })
/**
 * Pages are told apart by the `name` in their query; the first page has none and counts as `home`.
 * A page opened by `open next` bears its opener's name with a plus: home, home+, home++.
 */
const routes = (page: Page) => page.evaluate(() => stack.pages.map(({ query }) => query.name ?? 'home'))
const top = (page: Page) => page.locator('.page-window:not(.covered)')
/**
 * The name must match exactly, since `go back` is also a part of `answer and go back`.
 */
const press = (page: Page, name: string) => top(page).getByRole('button', { name, exact: true }).click()

/** Two frames: what scrolling and answers set off has happened. */
const drawn = (page: Page) => page.evaluate(() => new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve))))

/**
 * Waits for the stack and for the windows in the document, so that the next `top(page)` finds the
 * new page and not its opener.
 */
async function openNext(page: Page) {
  const depth = (await routes(page)).length
  await press(page, 'open next')
  await expect.poll(() => routes(page)).toHaveLength(depth + 1)
  await expect(page.locator('.page-window')).toHaveCount(depth + 1)
}

test.beforeEach(async ({ page }) => {
  await page.goto(lab)
  await expect(top(page).locator('[data-page=home]')).toBeVisible()
})

test('pages live through their moments in order, and the opener hears an answer before it shows again', async ({ page }) => {
  await openNext(page)
  await expect(top(page).locator('output').first()).toHaveText('from home & 100%')
  await press(page, 'answer and go back')
  await expect.poll(() => logOf(page)).toEqual([
    'home setup',
    'home show',
    'home ready',
    'home+ setup',
    'home hide',
    'home+ show',
    'home+ ready',
    'home hears done',
    'home+ unload',
    'home show',
    'home+ unmounted',
  ])
})

// Typing into the field brings up the part after `home ready`, when the page's own show is past.
// It hears one show at once and a second when the page comes back in front.
test('a part hears the page show also when it is created while the page is in front, and each later time', async ({ page }) => {
  await top(page).getByLabel('text').fill('part')
  await expect.poll(() => logOf(page)).toContain('part shows')
  await openNext(page)
  await page.goBack()
  await expect.poll(() => logOf(page)).toEqual([
    'home setup',
    'home show',
    'home ready',
    'part shows',
    'home+ setup',
    'home hide',
    'home+ show',
    'home+ ready',
    'home+ unload',
    'home show',
    'part shows',
    'home+ unmounted',
  ])
})

test('covered pages keep state and scroll position, also when the same page stands twice', async ({ page }) => {
  await openNext(page)
  await top(page).getByLabel('text').fill('first')
  await top(page).locator('.page-scroller').evaluate((scroller) => { scroller.scrollTop = 300 })
  // `%2B` is read as a plus, so this is the same route with the same query as the page below. Its
  // empty field shows that state belongs to the window, not to the address.
  await page.evaluate(() => stack.open('/lab/page?name=home%2B'))
  await expect.poll(() => routes(page)).toEqual(['home', 'home+', 'home+'])
  await expect(top(page).getByLabel('text')).toHaveValue('')
  await page.goBack()
  await expect(top(page).getByLabel('text')).toHaveValue('first')
  expect(await top(page).locator('.page-scroller').evaluate(scroller => scroller.scrollTop)).toBe(300)
})

const roadsBack: Record<string, (page: Page) => Promise<unknown>> = {
  'the header arrow': page => top(page).getByRole('button', { name: '返回' }).click(),
  'the browser': page => page.evaluate(() => window.history.back()),
  'the page itself': page => press(page, 'go back'),
}
for (const [road, goBack] of Object.entries(roadsBack)) {
  test(`a page may refuse a return by ${road}`, async ({ page }) => {
    await openNext(page)
    await top(page).getByLabel('stay').check()
    await goBack(page)
    await expect.poll(() => logOf(page)).toContain('home+ stays')
    expect(await routes(page)).toEqual(['home', 'home+'])
    // With the browser's back the address has moved before the page can refuse, so the stack has
    // to bring it back to the page that stayed.
    await expect(page).toHaveURL(/name=home%2B/)
    await top(page).getByLabel('stay').uncheck()
    await goBack(page)
    await expect.poll(() => routes(page)).toEqual(['home'])
    await expect(page).toHaveURL(/lab\/home$/)
  })
}

for (const [road, goBack] of Object.entries({
  'the browser\'s back': async (page: Page) => {
    await expect(page).toHaveURL(/name=home%2B$/) // the page has stayed, and the browser has come back to it
    await page.evaluate(() => window.history.back())
  },
  'Esc': (page: Page) => page.keyboard.press('Escape'),
})) {
  test(`${road} closes what lies over the page, the topmost first, then the page`, async ({ page }) => {
    await openNext(page)
    const drawer = page.getByRole('dialog', { name: 'drawer' })
    await press(page, 'open drawer')
    // Preview and question are opened in turn over the same drawer, and one step back takes away
    // just that. Then one step closes the drawer and another the page: four steps back in all.
    for (const [name, opened] of [['preview', page.locator('.van-image-preview')], ['ask', page.getByText('sure?')]] as const) {
      await press(page, name)
      await expect(opened).toBeVisible()
      await goBack(page)
      await expect(opened).toBeHidden()
      await expect(drawer).toBeVisible()
    }
    await goBack(page)
    await expect(drawer).toBeHidden()
    expect(await routes(page)).toEqual(['home', 'home+'])
    await goBack(page)
    await expect.poll(() => routes(page)).toEqual(['home'])
  })
}

for (const [way, stackAfter] of [['open', ['home', 'home+', 'instead']], ['relaunch', ['instead']]] as const) {
  test(`where a page answers the browser's back with another page by ${way}, the next back leads on from that one`, async ({ page }) => {
    await openNext(page)
    await page.evaluate((way) => {
      // `onBack` gives a function that takes the handler away. It is called first, so the handler
      // answers one return only; `false` keeps the page from closing while the other one comes.
      const stop = stack.top.value!.onBack(() => {
        stop()
        void stack[way]('/lab/page?name=instead')
        return false
      })
    }, way)
    await page.evaluate(() => window.history.back())
    await expect.poll(() => routes(page)).toEqual(stackAfter)
    await expect(page).toHaveURL(/name=instead$/)

    // After `open` the slice leaves `home+`, so the way back is home+, then home. After `relaunch`
    // the slice is empty and the lone page leads straight to home.
    for (const left of [...stackAfter.slice(1, -1), 'home']) {
      await page.evaluate(() => window.history.back())
      await expect.poll(async () => (await routes(page)).at(-1)).toBe(left)
      await expect(page).toHaveURL(left === 'home' ? /lab\/home$/ : /name=home%2B$/)
    }
  })
}

test('the browser\'s back closes what lies over the first page and stays in the app, each time', async ({ page }) => {
  const drawer = page.getByRole('dialog', { name: 'drawer' })
  // Done twice, because the first back uses up a history entry and the second must still find one
  // to close the drawer with.
  for (let time = 0; time < 2; time += 1) {
    await press(page, 'open drawer')
    await expect(drawer).toBeVisible()
    await page.evaluate(() => window.history.back())
    await expect(drawer).toBeHidden()
  }
  await openNext(page)
  await page.goBack()
  await expect.poll(() => routes(page)).toEqual(['home'])
  await page.evaluate(() => window.history.back())
  // With one page left and nothing over it, back leaves the app for the blank page the browser
  // began with.
  await expect(page).toHaveURL('about:blank')
})

test('Safari, whose back passes over what is older than the first tap, is told of the pages by that tap', async ({ page }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'vendor', { value: 'Apple Computer, Inc.' }))
  // Without this stop the next address would differ only after the `#`. The browser would then
  // keep the document, and the init script, which runs in new documents, would not change
  // `vendor`.
  await page.goto('about:blank')
  await page.goto(`${lab}#/lab/page?name=inner`)
  await expect(top(page).locator('[data-page=inner]')).toBeVisible()
  const entries = () => page.evaluate(() => window.history.length)
  const before = await entries()
  await press(page, 'open drawer')
  // The first tap adds exactly one history entry. The back below uses it for the drawer, and the
  // one after that leads to home, which was not in the stack before.
  await expect.poll(entries).toBe(before + 1)

  await page.evaluate(() => window.history.back())
  await expect(page.getByRole('dialog', { name: 'drawer' })).toBeHidden()
  expect(await routes(page)).toEqual(['inner'])
  await page.evaluate(() => window.history.back())
  await expect.poll(() => routes(page)).toEqual(['home'])
})

test('a question that closes with its page counts as refused', async ({ page }) => {
  await openNext(page)
  await press(page, 'open drawer')
  await press(page, 'ask')
  // Closes the page from the program, past the drawer and the question that lie over it. Whoever
  // awaits the question must still get an answer, here `false`.
  await page.evaluate(() => stack.back())
  await expect.poll(() => logOf(page)).toContain('home+ is sure: false')
})

test('of a closed page, delayed steps die and a late answer still arrives, but closes and opens no other page', async ({ page }) => {
  await openNext(page)
  await openNext(page)
  await press(page, 'answer late')
  // The stack was home, home+, home++ when the button was tapped. The top page closes, its opener
  // home+ still hears the answer, and home+ stays open.
  await expect.poll(() => logOf(page)).toContain('home+ hears late')
  expect(await logOf(page)).not.toContain('home++ delayed step')
  expect(await routes(page)).toEqual(['home', 'home+'])
})

test('a covered page gives way to another one only when it is in front again', async ({ page }) => {
  await openNext(page)
  await press(page, 'cover and redirect')
  await expect(top(page).locator('[data-page=over]')).toBeVisible()
  // Two frames give a redirect that came too early the time to show itself; the stack must still
  // hold all three pages.
  await drawn(page)
  expect(await routes(page)).toEqual(['home', 'home+', 'over'])
  await page.goBack()
  await expect.poll(() => routes(page)).toEqual(['home', 'instead'])

  await press(page, 'cover and redirect')
  await expect(top(page).locator('[data-page=over]')).toBeVisible()
  // Closes `over` together with the page that waits to redirect. Its redirect goes with it, so
  // `home` stays alone.
  await page.evaluate(() => stack.back(2))
  await drawn(page)
  expect(await routes(page)).toEqual(['home'])
})

test('what a covered page has to say or ask, and its end, wait until it is in front again; a closed one says nothing', async ({ page }) => {
  const question = top(page).getByRole('alertdialog')
  await openNext(page)
  await press(page, 'cover and finish')
  // A fourth page on top: home, home+, over and this one. Going back by two brings home+ to the
  // front, and only there does its question appear.
  await press(page, 'open next')
  // That something does not appear cannot be awaited, so the test gives it a fixed time.
  await page.waitForTimeout(300)
  await expect(question).toHaveCount(0)
  await page.evaluate(() => stack.back(2))
  await question.getByRole('button', { name: '确定' }).click()
  await expect.poll(() => routes(page)).toEqual(['home'])

  await openNext(page)
  await press(page, 'cover and finish')
  await expect(top(page).locator('[data-page=over]')).toBeVisible()
  // Here only three pages stand, so going back by two closes the asking page as well. Its question
  // is answered with `false` and never comes up over home.
  await page.evaluate(() => stack.back(2))
  await expect.poll(() => logOf(page)).toContain('home+ is sure: false')
  await expect(question).toHaveCount(0)
  expect(await routes(page)).toEqual(['home'])
})

test('going back by several pages, redirect and relaunch leave the stack and the address bar in step', async ({ page }) => {
  for (const name of ['a', 'b', 'c'])
    await page.evaluate(name => stack.open(`/lab/page?name=${name}`), name)
  // From home, a, b, c two pages go and home, a remain. The redirect then puts d in the place of
  // a.
  await page.evaluate(() => stack.back(2))
  expect(await routes(page)).toEqual(['home', 'a'])
  await page.evaluate(() => stack.redirect('/lab/page?name=d'))
  expect(await routes(page)).toEqual(['home', 'd'])
  await expect(page).toHaveURL(/name=d$/)
  // Emptied so that what is read next comes from the relaunch alone.
  await clearLog(page)
  await page.evaluate(() => stack.relaunch('/lab/page?name=e'))
  // `arrayContaining` asks that these moments have happened, not in which order. No polling is
  // needed, since `evaluate` has waited for the relaunch to finish.
  expect(await logOf(page)).toEqual(expect.arrayContaining(['d unload', 'home unload', 'd unmounted', 'home unmounted', 'e show']))
  await expect(page).toHaveURL(/name=e$/)
  await top(page).getByRole('button', { name: '返回' }).click()
  await expect.poll(() => routes(page)).toEqual(['home'])
})

test('a reload opens the top page alone, and back then leads to the first page', async ({ page }) => {
  await openNext(page)
  await openNext(page)
  await page.reload()
  // Home and home+ are gone after the reload; the address names only the top page.
  await expect.poll(() => routes(page)).toEqual(['home++'])
  await top(page).getByRole('button', { name: '返回' }).click()
  await expect.poll(() => routes(page)).toEqual(['home'])
})

// Leaving a page on its way by `open` takes away only that page, so home+ stays. By `redirect` it
// already stands for home+, so both go.
for (const [step, left] of [['open', ['home', 'home+']], ['redirect', ['home']]] as const) {
  test(`a page on its way by ${step} can be left before it comes`, async ({ page }) => {
    await openNext(page)
    // Not awaited here, as the file is held back until `arrive`. The promise must be fulfilled by
    // the return itself, or the test would stop at `await opened`.
    const opened = page.evaluate(step => stack[step]('/lab/slow?name=slow').then(() => {}), step)
    await top(page).getByRole('button', { name: '返回' }).click()
    await opened
    // The file comes after its page has been left; it must neither set the page up nor change the
    // stack.
    await page.evaluate(() => arrive())
    await drawn(page)
    expect(await routes(page)).toEqual(left)
    expect(await logOf(page)).not.toContain('slow setup')
  })
}

test('a page whose file does not come says so, and comes when it is asked for again', async ({ page }) => {
  await top(page).getByLabel('text').fill('kept')
  await page.route(farFile, route => route.abort())
  // `void` keeps `evaluate` from waiting for a page that cannot come yet.
  await page.evaluate(() => void stack.open('/lab/far'))
  await top(page).getByText('页面加载失败').waitFor()
  await page.unroute(farFile)
  await press(page, '重新加载')
  await expect(page.getByText('far away')).toBeVisible()
  await page.goBack()
  await expect(top(page).getByLabel('text')).toHaveValue('kept')
})

test('when a newer build has taken away the file, the app starts anew at the page', async ({ page }) => {
  // Unlike an aborted request this one is answered, with a status that is not ok, and so the
  // loader throws.
  await page.route(farFile, route => route.fulfill({ status: 404 }))
  await page.evaluate(() => void stack.open('/lab/far'))
  const retry = top(page).getByRole('button', { name: '重新加载' })
  await retry.waitFor()
  // The file is given back only once the document itself is requested. A retry inside the running
  // app would meet the 404 again, so only a fresh start gets through.
  page.on('request', request => request.isNavigationRequest() && void page.unroute(farFile))
  await retry.click()
  await expect(page.getByText('far away')).toBeVisible()
})

test('of two quick taps the last one counts: one page with its data, which answers once', async ({ page }) => {
  await page.evaluate(() => {
    // Both calls are made in one go, before either page can come. The address is the same, but
    // data and listeners differ, so the greeting and the single answer tell which call won.
    for (const tap of ['first', 'second'])
      void stack.open('/lab/page?name=a', { messages: { greeting: tap }, events: { answer: () => log.push(`${tap} hears`) } })
  })
  await expect(top(page).locator('output').first()).toHaveText('second')
  expect(await routes(page)).toEqual(['home', 'a'])
  await press(page, 'answer and go back')
  await expect.poll(() => routes(page)).toEqual(['home'])
  expect((await logOf(page)).filter(what => what.endsWith('hears'))).toEqual(['second hears'])
})

test('closed pages leave the memory', async ({ page }) => {
  // The DevTools protocol is spoken by Chromium only.
  const cdp = await page.context().newCDPSession(page)
  async function nodes() {
    // Collected first, so that the count holds nodes still referred to and not mere leftovers.
    await cdp.send('HeapProfiler.collectGarbage')
    const { metrics } = await cdp.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'Nodes')!.value
  }
  const openAndClose = (times: number) => page.evaluate(async (times) => {
    // Takes the last button of that name in the document, since covered pages keep buttons with
    // the same names.
    const tap = (name: string) => [...document.querySelectorAll('button')].findLast(button => button.textContent === name)!.click()
    const pause = () => new Promise(resolve => setTimeout(resolve, 30))
    async function drawn() {
      // Pauses at least once, so that a tap has time to begin its change before `shown` is read.
      do await pause()
      while (!stack.top.value?.shown.value)
    }
    for (let time = 0; time < times; time += 1) {
      // Each round ends with drawer and question still open, so the page must let go of them too.
      for (const name of ['open next', 'open drawer', 'ask', 'answer and go back']) {
        tap(name)
        await drawn()
      }
    }
  }, times)
  await cdp.send('Performance.enable')
  // A few rounds first, so that what is made once and kept does not count as growth.
  await openAndClose(3)
  const before = await nodes()
  await openAndClose(30)
  expect(await routes(page)).toEqual(['home'])
  // Thirty rounds may add fewer than 100 nodes. If each left only four behind, that would be 120
  // and the test would fail.
  await expect.poll(nodes).toBeLessThan(before + 100)
})

test('a page that is not there or fails while it is set up rejects and leaves no trace', async ({ page }) => {
  const open = (address: string) => page.evaluate(address => stack.open(address).then(() => 'opened', () => 'rejected'), address)
  // `lab/nowhere` has no window in the lab's table, while `lab/broken` has one and fails later;
  // both must leave stack and address alone.
  expect(await open('/lab/nowhere')).toBe('rejected')
  expect(await open('/lab/broken')).toBe('rejected')
  expect(await routes(page)).toEqual(['home'])
  await expect(page).toHaveURL(/lab\/home$/)
})

test('reaching the bottom is told once', async ({ page }) => {
  const scrollTo = (top: number) => page.locator('.page-scroller').evaluate((scroller, top) => { scroller.scrollTop = top }, top)
  // The first 5000 is told, 4000 adds nothing, 200 leads away from the bottom, and the last 5000
  // is told anew: two in all.
  for (const place of [5000, 4000, 200, 5000]) {
    await scrollTo(place)
    // Scroll events come with the frames; without the wait several jumps could merge into one.
    await drawn(page)
  }
  expect((await logOf(page)).filter(what => what === 'home bottom')).toHaveLength(2)
})
