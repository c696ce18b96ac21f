// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { dialog } from './dialog'

/**
 * `vi.mock` is moved above the imports, so the object its factory reads has to be hoisted too.
 */
const page = vi.hoisted(() => ({ element: undefined as HTMLElement | undefined }))
vi.mock('./pages', () => ({ topPage: () => page.element && { route: 'cart', element: page.element } }))

test('a dialog that closes with its page counts as cancelled', async () => {
  page.element = document.body.appendChild(document.createElement('section'))
  const answer = dialog({ content: '确认删除？' })
  expect(page.element.textContent).toContain('确认删除？')
  // No button is tapped: taking the page's element away must settle the answer.
  page.element.remove()
  expect(await answer).toBe(false)
})
