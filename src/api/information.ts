import type { InformationVo } from '@/records/information'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const findInformationList = () =>
  $_http.get<InformationVo[] | null>(servicePath('lht/Information/findInformationList'))

export const addViews = (informationId: string) =>
  $_http.get(servicePath('lht/Information/addViews'), { informationId })
