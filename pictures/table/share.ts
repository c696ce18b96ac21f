/*
 * Draws the buttons for sharing and the grounds, cards and code places of what is shared. Three
 * discs are made first and then listed under their addresses; the other pictures are drawn in the
 * list itself. The groups cover the app's own folder and two on the picture host, and table.ts
 * spreads them last, so on an equal address the picture from here would win.
 */
import { logo } from '../drawing/app-icon.ts'
import { blue, green, theme } from '../drawing/colours.ts'
import { disc } from '../drawing/icon.ts'
import { within } from '../drawing/picture.ts'
import { chatCard, codePlace, goodsGround, ground, invitation, payDecoration, shopLogo } from '../drawing/posters.ts'

const chat = disc('chat-round-dots', green)
const moments = disc('camera-rotate', blue)
/**
 * Listed under two addresses, applet.png and applets.png, which therefore show the same picture.
 */
const miniProgram = disc('link-round', green)

/** What goes out to customers: the ways to share and what the shared posters are drawn with. */
export const share = {
  ...within('/static/images/', {
    'applet.png': miniProgram,
    'applets.png': miniProgram,
    'weixin.png': chat,
    'wechat-moments.png': moments,
    'save-phone.png': disc('download-minimalistic', theme),
    'picture.png': disc('gallery', blue),
    'copyLink.png': disc('link-minimalistic-2', theme),
    'qvtm-save-pic.png': payDecoration(),
    'member/qvtm-new-logo.png': logo(),
  }),
  ...within('/b2b/static/qvtmStatic/', {
    'images/logo.png': shopLogo(),
    'qvtm-app-code.png': codePlace('smartphone-update'),
    'qvtm-applets-code.jpg': codePlace('bag-heart'),
    'applets-share.png': chatCard('沐溪汇购', 'bag-heart'),
    'nshareOrderDetail.jpg': chatCard('订单详情', 'bill-list'),
  }),
  ...within('/b2b/static/', {
    'share/goods-share.png': goodsGround(),
    'share/lht-confirm-share.png': ground(300, 425, '请确认订单'),
    'lht/image/default-share-new.jpg': invitation(false),
    'lht/image/default-share-page-new.jpg': invitation(true),
  }),
}
