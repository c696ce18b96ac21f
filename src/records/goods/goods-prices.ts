/** What the product has cost since it went on sale. */
export interface PriceRange {
  maxPrice: string
  minPrice: string
}

/** A point of a price chart; its key is the date, as "20240105" unless the chart runs over all time. */
export interface PricePoint {
  key: string
  /** Null when there is no price for that date. */
  value: number | null
}

/** What customers paid on a day, such as "2024-01-05". */
export interface DayPrice {
  key: string
  value: [highest: number, lowest: number] | null
}

export interface DayPriceInfo {
  averagePrice?: number | string | null
  /** The promotion that the goods took part in. */
  activityName?: string | null
}

/** A promotion of the last 180 days. */
export interface PastPromotion {
  /** Such as "2024年01月05日". */
  activityStartDate?: string
  activityType: string
  activityTypeName?: string
  activityName?: string
  minActivityPrice?: number | string
  maxActivityPrice?: number | string
}
