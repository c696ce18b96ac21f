// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { createApp, nextTick, ref } from 'vue'
import { shownTab } from '../pages'
import { usePageDialogs } from './page-dialogs'

test('what a hidden tab asks waits until the tab is shown', async () => {
  const isShown = ref(false)
  // `runWithContext` lets `inject` find the tab's state without any component being mounted.
  const { dialog } = createApp({}).provide(shownTab, () => isShown.value).runWithContext(usePageDialogs)
  const question = () => document.querySelector<HTMLElement>('[role="alertdialog"]')
  const answer = dialog({ content: '要继续吗？' })
  await nextTick()
  expect(question()).toBeNull()
  isShown.value = true
  await nextTick()
  await nextTick()
  question()!.querySelector<HTMLElement>('.confirm')!.click()
  // An undefined answer would come out as false, so true shows that the click reached the
  // question.
  expect(await answer).toBe(true)
})
