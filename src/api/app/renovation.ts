/*
 * Reads the windows laid out for the app; the answer may be null or lack windowList.
 */
import type { RenovationWindow } from '@/records/app/renovation'
import { ask } from '@/core/client'

export const findRenovationWindows = () =>
  ask.get<{ windowList?: RenovationWindow[] } | null>('lcWeb/pageRenovation/front/findAll', { pageType: 'APP' })
