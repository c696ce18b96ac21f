import type { WebAddress } from './pages'

const env = import.meta.env

/** A value of the build's environment, else the one that suits the stand-in back end. */
const setting = (name: string, standIn: string): string => env[name] ?? standIn

/** What paths are added to, however its end is written. */
const base = (name: string, standIn = '') => setting(name, standIn).replace(/\/+$/, '')

const staticHost = base('VITE_STATIC_HOST')
const apiBaseUrl = base('VITE_API_BASE_URL')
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
  passwordSalt: setting('VITE_PASSWORD_SALT', 'Lht#2019!Muxi$7'),
  captchaScript: served('VITE_CAPTCHA_SCRIPT', '/captcha/verify.js'),
  captchaClass: setting('VITE_CAPTCHA_CLASS', 'HumanCaptcha'),
  captchaAppId: setting('VITE_CAPTCHA_APP_ID', 'stand-in'),

  /** The approval service: its mobile API, the one password of all users, and the sign that a view asks for. */
  approvalServiceBaseUrl: base('VITE_APPROVAL_SERVICE_URL', `${apiBaseUrl}/bpm/mobile/api`),
  approvalPassword: setting('VITE_APPROVAL_PASSWORD', 'standinx1'),
  approvalViewSign: setting('VITE_APPROVAL_VIEW_SIGN', '0123456789abcdef0123456789abcdef'),

  /** The wholesaler's mini program in the chat app. */
  miniProgramId: setting('VITE_MINI_PROGRAM_ID', ''),
  /** Where its pages can be opened without the chat app. */
  miniProgramWebAddress: base('VITE_MINI_PROGRAM_WEB_ADDRESS', apiBaseUrl),
  /** The customers' web shop, where the licences of goods are found. */
  webShopAddress: setting('VITE_WEB_SHOP_ADDRESS', 'https://shop.example.com'),
  /** The admin web site, where new customers sign up and activities are shown to them. */
  adminUrl: base('VITE_ADMIN_URL', apiBaseUrl),
  /** Pictures of the maps, and who must be named on them. */
  mapTiles: served('VITE_MAP_TILES', '/tiles/{z}/{x}/{y}.svg'),
  mapAttribution: setting('VITE_MAP_ATTRIBUTION', ''),
  /** Chinese providers draw in GCJ-02; others don't. */
  mapTilesAreWgs84: setting('VITE_MAP_TILES_ARE_WGS84', 'N') === 'Y',
  /** What maps show before any place is known. */
  mapCentre: { latitude: Number(setting('VITE_MAP_LATITUDE', '30.2741')), longitude: Number(setting('VITE_MAP_LONGITUDE', '120.1551')) },
  /** Tells in which district a place of Chinese maps lies: `{ "district": "西湖区" }`. */
  districtAddress: served('VITE_DISTRICT_ADDRESS', '/district'),
  /** A web page that ranks the salesmen of an organisation. */
  indicatorsPageAddress: served('VITE_INDICATORS_PAGE', '/indicators'),
  /** The one login id that sees the customer-service tool. */
  customerServiceLoginId: setting('VITE_CUSTOMER_SERVICE_LOGIN_ID', ''),
  /** Public key (SPKI, base64) that update packages must be signed for. */
  updatePublicKey: setting('VITE_UPDATE_PUBLIC_KEY', ''),

  /** Shown to users who look for the platform's own customer service. */
  platformServicePhone: setting('VITE_PLATFORM_SERVICE_PHONE', '400-000-0000'),
  /** A guide video by its name in capitals, such as `APP_DOWNLOAD`. */
  guideVideo: (name: string) => served(`VITE_GUIDE_VIDEO_${name}`, '/guides/guide.mp4'),

  /** At the foot of the about page. */
  rightsNotice: setting('VITE_RIGHTS_NOTICE', '澜禾通 版权所有'),
  filingText: setting('VITE_FILING_TEXT', '浙ICP备00000000号'),
  filingAddress: setting('VITE_FILING_ADDRESS', 'https://beian.miit.gov.cn/') as WebAddress,
  companyName: setting('VITE_COMPANY_NAME', '浙江沐溪医药有限公司'),
}
