import type { RenovationWindow } from '@/records/app/renovation'
import { $_http } from '@/core/client'

export const findRenovationWindows = () =>
  $_http.get<{ windowList?: RenovationWindow[] } | null>('lcWeb/pageRenovation/front/findAll', { pageType: 'APP' })
