import type { RenovationWindow, WindowPicture } from '@/records/app/renovation'
import type { Route } from '@/pages'
import type { QueryValues } from '@/platform/pages'
import { getImg } from '@/core/util/pictures'

/** "wide" has one picture across and the others in pairs; the others are the styles 1 to 4. */
type Order = 'wide' | `style-${'1' | '2' | '3' | '4'}`

interface DrawnWindow {
  order: Order
  heading?: { title?: string, subTitle?: string }
  pictures: { address: string, picture: WindowPicture }[]
}

/** How a window is drawn; nothing for one of a style that the app does not know. */
export function drawnWindow(window: RenovationWindow): DrawnWindow | undefined {
  // What a window of another style holds is not known.
  const drawing = arrangements[window.styleCode]?.(window.jsonData ?? [])
  return drawing?.pictures.length ? drawing : undefined
}

const arrangements: Record<string, (blocks: Partial<RenovationWindow['jsonData']>) => DrawnWindow> = {
  APP_FIX_ACTIVITY_IMG_TWO_AND_SIX: ([pictures]) => ({
    order: 'wide',
    pictures: (pictures?.typeInfo ?? []).map((picture, place) => ({ picture, address: getImg(picture.fileUrl, 'diy', place ? 178 : 379) })),
  }),
  APP_FIX_ACTIVITY_IMG_FOUR_STYLE_LC([pictures, style]) {
    const { isShowTitle, title, subTitle, styleType = '2' } = style?.typeInfo ?? {}
    return {
      order: `style-${styleType}`,
      heading: isShowTitle ? { title, subTitle } : undefined,
      pictures: (pictures?.typeInfo ?? []).slice(0, styleType === '1' ? 3 : undefined)
        .map(picture => ({ picture, address: picture.fileUrl })),
    }
  },
}

const patience = 3000

/** Only the pictures themselves say how high they are: they come with their windows, unless they take too long. */
export async function picturesThere(windows: RenovationWindow[]) {
  const pictures = windows.flatMap(window => drawnWindow(window)?.pictures ?? []).map(({ address }) => {
    const picture = new Image()
    picture.src = address
    return picture.decode()
  })
  await Promise.race([Promise.allSettled(pictures), new Promise(resolve => setTimeout(resolve, patience))])
}

/** The page that a picture leads to. */
export function forwardPage({ forwardType, routeInfo }: WindowPicture): [Route, QueryValues] | undefined {
  const { forwardObjectId: id, forwardObjectName: title } = routeInfo ?? {}
  switch (forwardType) {
    case 'PRODUCT_DETAIL': return ['pagesLC/price-comparison/index', { productCode: id }]
    case 'GOOD_LIST': return ['pagesLC/search/search-result', { promotionCategoryId: id, title }]
    case 'CUSTOMER_MSG': return ['pagesLC/customize-info/index', { id, title }]
  }
}
