import { subject } from '../subject.ts'

/** A piece of news that the home tab shows. */
export interface Information {
  informationId: string
  contentType: string
  title: string
  subhead: string
  /** HTML of an article. */
  content: string
  productIds?: string[]
  /** Where a link leads on this server. */
  path?: string
  created: number
  views: number
}

export const information = subject<Information[]>()
