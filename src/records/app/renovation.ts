/** A picture of a decoration window, and where it leads. */
export interface WindowPicture {
  fileUrl: string
  /** "PRODUCT_DETAIL", "GOOD_LIST", "CUSTOMER_MSG", "NOT_FORWARD" or a kind that leads nowhere. */
  forwardType: string
  routeInfo: {
    /** Of goods, a list of goods or an article. */
    forwardObjectId: string
    /** The title of what opens, or the text to show. */
    forwardObjectName: string
  }
}

export interface PictureOrder {
  isShowTitle?: boolean
  title?: string
  subTitle?: string
  styleType: '1' | '2' | '3' | '4'
}

/** A block of pictures that the zone's office has put together for the home tab. */
export interface RenovationWindow {
  styleCode: string
  /** The pictures; in some styles also how they stand. */
  jsonData: [pictures: { typeInfo: WindowPicture[] }, style?: { typeInfo: PictureOrder }]
  timesort: number
}
