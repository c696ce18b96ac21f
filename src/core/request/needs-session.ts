/** The server answers paths with "front" in their name without a session, and also these. */
const openPaths = new Set([
  '/captcha/get/verification/image',
  '/businessServiceKvrn/smsQueue/appSaveSmsQueue',
  '/businessServiceKvrn/smsQueue/saveSmsQueue',
  '/businessServiceKvrn/app/product/pageIndexProduct',
  '/businessServiceKvrn/supplier/querySupplierByPage',
  '/businessServiceKvrn/pageTabProduct/listPageTabProduct',
  '/businessServiceKvrn/app/front/pagePrdTab/listPagePrdTab',
])

export const needsSession = (path: string) => !(path.indexOf('front') > 0 || openPaths.has(path))
