/*
 * Checks that slashes at the end of configured addresses are not doubled when paths are added.
 */
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => {
  vi.unstubAllEnvs()
  // The settings are worked out once on import, so a later import needs a fresh module.
  vi.resetModules()
})

test('the addresses that paths are added to may be written with a slash at their end', async () => {
  vi.stubEnv('VITE_API_BASE_URL', 'https://api.example.com/')
  vi.stubEnv('VITE_STATIC_HOST', 'https://static.example.com/')
  vi.stubEnv('VITE_APPROVAL_SERVICE_URL', 'https://bpm.example.com/api/')
  // Imported only now, after the variables are set.
  const { settings } = await import('./settings')
  expect(settings).toMatchObject({
    apiBaseUrl: 'https://api.example.com',
    imgBaseUrl: 'https://static.example.com/b2b/static/qvtmStatic/',
    approvalServiceBaseUrl: 'https://bpm.example.com/api',
    districtAddress: 'https://api.example.com/district',
  })
})
