import type { InformationArticle, InformationVo } from '@/records/messages/information'
import { $_http } from '@/core/client'
import { quietly } from '@/core/request/manner'

export const findInformationList = () =>
  $_http.get<InformationVo[] | null>('lht/Information/findInformationList')

export const addViews = (informationId: string) =>
  quietly(() => $_http.get('lht/Information/addViews', { informationId }))

export const getInformationById = (informationId: string) =>
  $_http.get<InformationArticle | null>('lht/Information/getInformationById', { informationId })
