import type { WebAddress } from '../../pages'

/** An entry of the home's information swiper. */
export interface InformationVo {
  informationId: string
  rotatePicturesUrl: string
  /** "LINK" and "PRODUCT" lead to a web address and to goods; anything else is an article. */
  contentType: string
  externalUrlAddress?: WebAddress
  /** Empty: several products, shown in a zone of their own. */
  productId?: string
}

export interface InformationArticle {
  informationId: string
  title: string
  subhead: string
  views: number
  createTime: string
  /** HTML. */
  content: string
}
