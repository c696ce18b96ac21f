/** What the salesman's invitation poster is made of. */
export interface PosterData {
  /** Addresses of the pictures, joined by ","; may be empty. */
  shareImageUrl: string
  orgId: string
  orgNm: string
  salesmanId: string
}
