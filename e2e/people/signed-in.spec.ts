/*
 * Compares the storage left by a login and a choice made by hand with what `app.signIn` leaves, so
 * that tests which begin signed in start from a true state. Each takes its record first, clears
 * the storage and then signs in the short way.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

/** What each run of the app writes anew, or counts by and by. */
const ofThisRun = [
  'x-access-token-header',
  '_capuid',
  'appCycleId',
  'appPageId',
  'storageDeviceInfo',
  'capacitor.badge',
  'tabBarBadge',
]

/**
 * The list is handed over as an argument because the function runs in the browser, where variables
 * of the test do not exist.
 */
const memory = (page: Page) => page.evaluate(ofThisRun =>
  Object.fromEntries(Object.entries(localStorage).filter(([name]) => !ofThisRun.includes(name))), ofThisRun)

test('a journey that begins signed in, with a customer, finds the phone as after a login and a choice by hand', async ({ app, page }) => {
  await page.goto('/')
  await app.tryLogin('sales')
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await page.getByRole('article').filter({ hasText: '(KH20002)' }).getByRole('button', { name: '选择', exact: true }).click()
  await expect(page).toHaveURL(/tab-bar/)
  const byHand = await memory(page)
  await page.evaluate(() => localStorage.clear())
  await app.signIn('sales', 'KH20002')
  // Polled, as the app may still be writing entries when `signIn` returns.
  await expect.poll(() => memory(page)).toEqual(byHand)
})

test('the same for a promoter', async ({ app, page }) => {
  await page.goto('/')
  await app.tryLogin('promoter')
  await expect(page).toHaveURL(/tab-bar/)
  const byHand = await memory(page)
  await page.evaluate(() => localStorage.clear())
  await app.signIn('promoter')
  await expect.poll(() => memory(page)).toEqual(byHand)
})
