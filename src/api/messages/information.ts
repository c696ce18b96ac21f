import type { InformationArticle, InformationVo } from '@/records/messages/information'
import { ask, change } from '@/core/client'
import { quietly } from '@/core/request/manner'

export const findInformationList = () =>
  ask.get<InformationVo[] | null>('lht/Information/findInformationList')

export const addViews = (informationId: string) =>
  quietly(() => change.get('lht/Information/addViews', { informationId }))

export const getInformationById = (informationId: string) =>
  ask.get<InformationArticle | null>('lht/Information/getInformationById', { informationId })
