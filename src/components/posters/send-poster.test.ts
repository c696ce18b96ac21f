// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { saveToAlbum } from '@/platform/files/album'
import { shareToChat } from '@/platform/outside/chat-app'
import { usePosterSending } from './send-poster'

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be hoisted as well.
 */
const isInFront = vi.hoisted(() => vi.fn())
vi.mock('@/core/navigation', () => ({ usePage: () => ({ isInFront, behindMask: (answer: unknown) => answer, onUnload: () => {} }) }))
vi.mock('@/platform/pages', async original => ({
  ...await original<object>(),
  useBackCloses: () => {},
}))
vi.mock('@/platform/files/album', () => ({ saveToAlbum: vi.fn(async () => {}) }))
vi.mock('@/platform/outside/chat-app', () => ({ shareToChat: vi.fn(async () => {}) }))
vi.mock('@/platform/dialogs/toast', () => ({ toast: vi.fn() }))
vi.mock('./album-refused', () => ({ offerAlbumSettings: vi.fn() }))
beforeEach(() => vi.clearAllMocks())

// `happens` runs while the poster is being drawn, and gets a function that closes the panel.
test.each([
  ['is still looked at', () => {}, 1],
  ['has been closed', (close: () => void) => close(), 0],
  ['is covered by another page', () => isInFront.mockReturnValue(false), 0],
])('a poster that %s once it is made', async (_, happens, times) => {
  // Both ways run in one test, so each of the two mocks is expected to be called `times` times.
  for (const way of ['save', 'share'] as const) {
    // The covered case leaves `false` behind, which would otherwise still hold when sharing
    // begins.
    isInFront.mockReturnValue(true)
    // The scope stands in for the component that shows the poster: stopping it is what closing
    // does.
    const panel = effectScope()
    const sending = panel.run(() => usePosterSending(async () => {
      happens(() => panel.stop())
      return new Blob()
    }))!
    expect(await sending[way]()).toBe(times > 0)
  }
  expect(saveToAlbum).toHaveBeenCalledTimes(times)
  expect(shareToChat).toHaveBeenCalledTimes(times)
})
