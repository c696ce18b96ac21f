/*
 * Answers with the picture windows of the home tab for the organisation of the caller's session,
 * or an empty list if it has none. The windows are built once when the module loads and are shared
 * by all requests. They draw on one list of pictures, of which each takes a number from the front.
 */
import type { PictureOrder, RenovationWindow, WindowPicture } from '../../../src/records/app/renovation.ts'
import { ok } from '../../answer.ts'
import { caller, family } from '../../caller.ts'

export const renovation = family()

/**
 * The file is found by the name shown, so a new name needs a picture file to match.
 */
const picture = (forwardType: string, forwardObjectId: string, forwardObjectName: string): WindowPicture =>
  ({
    fileUrl: `/pictures/zone/${encodeURIComponent(forwardObjectName)}.png`,
    forwardType,
    routeInfo: { forwardObjectId, forwardObjectName },
  })

/**
 * The order counts: a window of three ends with 调货流程, and only one of five shows the last entry,
 * which leads nowhere.
 */
const pictures = [
  picture('GOOD_LIST', 'zc1', '秋冬感冒备货'),
  picture('PRODUCT_DETAIL', 'SP100001', '全集团比价'),
  picture('CUSTOMER_MSG', 'za1', '调货流程'),
  picture('GOOD_LIST', 'zc2', '慢病用药'),
  picture('NOT_FORWARD', '', '敬请期待'),
]

const styled = (timesort: number, styleType: PictureOrder['styleType'], title: string, count: number): RenovationWindow => ({
  styleCode: 'APP_FIX_ACTIVITY_IMG_FOUR_STYLE_LC',
  jsonData: [{ typeInfo: pictures.slice(0, count) }, { typeInfo: { isShowTitle: true, title, subTitle: '集团内部直供', styleType } }],
  timesort,
})

const wide: RenovationWindow = {
  styleCode: 'APP_FIX_ACTIVITY_IMG_TWO_AND_SIX',
  jsonData: [{ typeInfo: pictures.slice(0, 3) }],
  timesort: 1,
}

/**
 * slice gave this window its own array, so exchanging its first picture leaves the shared list as
 * it is.
 */
const weekly = styled(2, '1', '本周推荐', 3)
// It stands beside two others and is as high as both.
weekly.jsonData[0].typeInfo[0] = { ...picture('PRODUCT_DETAIL', 'SP100001', '阿莫西林胶囊'), fileUrl: '/pictures/goods/p1001.png' }

/** What the zone's office has made of the home tab, by organisation: together they show every style. */
const windows: Record<string, RenovationWindow[]> = {
  1001: [wide, weekly],
  1002: [styled(1, '2', '调货专区', 4), styled(2, '3', '热门分类', 5), styled(3, '4', '常备药品', 5)],
}

renovation.get('/lcWeb/pageRenovation/front/findAll', c => ok({ windowList: windows[caller(c).session.orgId] ?? [] }))
