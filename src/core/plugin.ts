import type { App } from 'vue'
import { $_api } from './api-paths'
import { $getCartNum } from './cart-count'
import { $toAddProductPage, $toSelectBatchPage, $toStockDetailsPage } from './cart-pages'
import { $concatService, $isBindPhone } from './customer-service'
import { $global } from './globals'
import { disLoginMsg } from './session/login-prompt'
import { noticeGoLink } from './links/message-links'
import { $navigateTo, $redirectTo, $reLaunch, $switchTab, $whiteList } from './navigation'
import { $orderStat } from './order-stat'
import { $_http } from './client'
import { $reLaunch2Login } from './session/clear'
import { $getToken, $isLogin } from './session/keys'
import { $getOrgId, $getRoleIndex, hasRole } from './session/role'
import { $switchTab2Index } from './tabs'
import { pureUtil } from './util'
import { $parseFloat } from './util/amount'
import { $copyEnterFp } from './util/copy'
import { getImg } from './util/pictures'
import { $chekStoreIsSale, canSeePrice, getGoodStock } from './util/stock'
import { $_msg } from './util/toast'

export const $util = { ...pureUtil, canSeePrice, getGoodStock, disLoginMsg, noticeGoLink }

/**
 * What templates may use without an import. Scripts import the same things from their modules. Many of these names are used
 * by no page here. They stay: every page may rely on them, also one that is added later.
 */
const shared = {
  $_api,
  $_http,
  $_msg,
  $util,
  $global,
  $orderStat,
  $parseFloat,
  $getCartNum,
  $chekStoreIsSale,
  $getRoleIndex,
  $getOrgId,
  $getToken,
  $isLogin,
  $isBindPhone,
  $copyEnterFp,
  $concatService,
  $navigateTo,
  $redirectTo,
  $reLaunch,
  $switchTab,
  $switchTab2Index,
  $reLaunch2Login,
  $whiteList,
  $toAddProductPage,
  $toStockDetailsPage,
  $toSelectBatchPage,
  hasRole,
  getImg,
}

type Shared = typeof shared

declare module 'vue' {
  interface ComponentCustomProperties extends Shared {}
}

export const sharedProperties = { install: (app: App) => { Object.assign(app.config.globalProperties, shared) } }
