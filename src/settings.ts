import type { WebAddress } from './pages'

const env = import.meta.env

/** A value of the build's environment, else the one that suits the stand-in back end. */
const setting = (name: string, standIn: string): string => env[`VITE_${name}`] ?? standIn

/** What paths are added to, however its end is written. */
const base = (name: string, standIn = '') => setting(name, standIn).replace(/\/+$/, '')

const staticHost = base('STATIC_HOST')
const apiBaseUrl = base('API_BASE_URL')
/** What the stand-in serves besides. */
const served = (name: string, path: string) => setting(name, apiBaseUrl + path)

/** What differs between builds. Each can be set by an environment variable of the build. */
export const settings = {
  /** Base address of the back end; empty when it serves the app itself. */
  apiBaseUrl,
  serviceName: 'businessServiceKvrn',

  imgBaseUrl: `${staticHost}/b2b/static/qvtmStatic/`,
  newimgBaseUrl: `${staticHost}/b2b/static/`,
  toolImageBase: `${staticHost}/b2b/static/qvtmStatic/images/tools/`,

  /** Hashed together with every password; the back end knows the same. */
  passwordSalt: setting('PASSWORD_SALT', 'Lht#2019!Muxi$7'),
  captchaScript: served('CAPTCHA_SCRIPT', '/captcha/verify.js'),
  captchaClass: setting('CAPTCHA_CLASS', 'HumanCaptcha'),
  captchaAppId: setting('CAPTCHA_APP_ID', 'stand-in'),

  /** The approval service: its mobile API, the one password of all users, and the sign that a view asks for. */
  approvalServiceBaseUrl: base('APPROVAL_SERVICE_URL', `${apiBaseUrl}/bpm/mobile/api`),
  approvalPassword: setting('APPROVAL_PASSWORD', 'standinx1'),
  approvalViewSign: setting('APPROVAL_VIEW_SIGN', '0123456789abcdef0123456789abcdef'),

  /** The wholesaler's mini program in the chat app. */
  miniProgramId: setting('MINI_PROGRAM_ID', ''),
  /** Where its pages can be opened without the chat app. */
  miniProgramWebAddress: base('MINI_PROGRAM_WEB_ADDRESS', apiBaseUrl),
  /** The customers' web shop, where the licences of goods are found. */
  webShopAddress: setting('WEB_SHOP_ADDRESS', 'https://shop.example.com'),
  /** The admin web site, where new customers sign up and activities are shown to them. */
  adminUrl: base('ADMIN_URL', apiBaseUrl),
  /** Pictures of the maps, and who must be named on them. */
  mapTiles: served('MAP_TILES', '/tiles/{z}/{x}/{y}.svg'),
  mapAttribution: setting('MAP_ATTRIBUTION', ''),
  /** Chinese providers draw in GCJ-02; others don't. */
  mapTilesAreWgs84: setting('MAP_TILES_ARE_WGS84', 'N') === 'Y',
  /** What maps show before any place is known. */
  mapCentre: { latitude: Number(setting('MAP_LATITUDE', '30.2741')), longitude: Number(setting('MAP_LONGITUDE', '120.1551')) },
  /** Tells in which district a place of Chinese maps lies: `{ "district": "西湖区" }`. */
  districtAddress: served('DISTRICT_ADDRESS', '/district'),
  /** A web page that ranks the salesmen of an organisation. */
  indicatorsPageAddress: served('INDICATORS_PAGE', '/indicators'),
  /** The one login id that sees the customer-service tool. */
  customerServiceLoginId: setting('CUSTOMER_SERVICE_LOGIN_ID', ''),
  /** Public key (SPKI, base64) that update packages must be signed for. */
  updatePublicKey: setting('UPDATE_PUBLIC_KEY', ''),

  /** Shown to users who look for the platform's own customer service. */
  platformServicePhone: setting('PLATFORM_SERVICE_PHONE', '400-000-0000'),
  /** A guide video by its name in capitals, such as `APP_DOWNLOAD`. */
  guideVideo: (name: string) => served(`GUIDE_VIDEO_${name}`, '/guides/guide.mp4'),

  /** At the foot of the about page. */
  rightsNotice: setting('RIGHTS_NOTICE', '澜禾通 版权所有'),
  filingText: setting('FILING_TEXT', '浙ICP备00000000号'),
  filingAddress: setting('FILING_ADDRESS', 'https://beian.miit.gov.cn/') as WebAddress,
  companyName: setting('COMPANY_NAME', '浙江沐溪医药有限公司'),
}
