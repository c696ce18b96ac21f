import { version } from '../../../package.json'
import { storage } from '../storage'
import { store } from '../store'
import { merchantKey, orgKey, tokenKey } from '../store/session-keys'

/** Who asks, in which organisation, from which version of the app. Read afresh for every request. */
export const buildHeaders = (): Record<string, string> => ({
  [merchantKey]: store.organisation?.merchantCode ?? '',
  [tokenKey]: store.token,
  'x-tourists-random-str-header': storage.get('x-tourists-random-str-header') ?? '',
  'sys-version': storage.get('appVersion') || version,
  [orgKey]: store.organisation?.orgId ?? '',
  'Client-API-Version': '1',
})

/** Some operations of the server come in two forms; the app reads the answers of the second. */
export const apiVersion2 = { header: { 'Client-API-Version': '2' } }

/** The headers of all calls but uploads. */
export const commonHeaders = (): Record<string, string> => ({
  'contentType': 'application/json;charset=UTF-8',
  'x-system-channel': 'LHT',
  'x-channel-header': 'APP',
  ...buildHeaders(),
})
