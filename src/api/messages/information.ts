import type { InformationArticle, InformationVo } from '@/records/messages/information'
import { ask, change } from '@/core/client'

export const findInformationList = () =>
  ask.get<InformationVo[] | null>('lht/Information/findInformationList')

export const addViews = (informationId: string) =>
  change.get('lht/Information/addViews', { informationId }, { isQuiet: true })

export const getInformationById = (informationId: string) =>
  ask.get<InformationArticle | null>('lht/Information/getInformationById', { informationId })
