import type { PageAddress, Route, WebAddress } from '@/pages'
import type { QueryValues } from '@/platform/pages/address'
import { pageAddress as write } from '@/platform/pages/address'

/** The address of a page of this app; values are given as they are. */
export const pageAddress = (route: Route, query?: QueryValues) => write(route, query) as PageAddress

/** The web view asks for a whole address, also for what the app's own server has. */
export const webAddress = (path: string) => new URL(path, location.href).href as WebAddress
