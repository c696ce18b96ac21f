/**
 * Measures how smoothly a long list scrolls. Inside the page a chain of animation frames records
 * the gap between one frame and the next in window.frames_, while gestures sent through the
 * devtools session drag the list. The gaps are read back after both directions are done. The pause
 * before recording keeps the first 3 seconds after the first row shows out of the figures.
 */
const distance = 12_000
/** Takes 1,000 orders past the eye. */
const mostSwipes = 20

/** Swipes a list to its end and back, as fast as a thumb does, and tells the longest frames. */
export async function swipes({ page, devtools }) {
  const row = page.locator('.lazy-row > *').filter({ visible: true }).first()
  await row.waitFor()
  await page.waitForTimeout(3000)
  await page.evaluate(() => {
    window.frames_ = []
    let last = performance.now()
    const frame = (now) => {
      window.frames_.push(now - last)
      last = now
      requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
  })
  const scroller = await row.evaluateHandle((element) => {
    while (!/auto|scroll/.test(getComputedStyle(element).overflowY))
      element = element.parentElement
    return element
  })
  const place = () => scroller.evaluate(element => element.scrollTop)
  let highest = 0
  for (const direction of [-1, 1]) {
    // NaN equals nothing, so the first swipe always runs. After that the loop ends once a swipe
    // has left scrollTop unchanged, or after 20 swipes.
    for (let swipe = 0, before = Number.NaN; swipe < mostSwipes && before !== await place(); swipe++) {
      before = await place()
      await devtools.send('Input.synthesizeScrollGesture', {
        x: 195,
        y: 500,
        yDistance: direction * distance,
        speed: 4000,
        gestureSourceType: 'mouse',
      })
      highest = Math.max(highest, await place())
    }
  }
  const frames = await page.evaluate(() => window.frames_)
  return [
    `${Math.round(highest / 844)} screens and back`,
    `longest frame ${Math.round(Math.max(...frames))} ms`,
    `${frames.filter(time => time > 51).length} of ${frames.length} above 50 ms`,
  ]
}
