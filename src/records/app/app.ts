/** The newest version of the app; `versionCode` is the version without its dots. */
export interface UpdateInfo {
  versionCode: string
  updateCoerce: boolean
  updateContent: string
  pkgUrl: string
  wgtUrl: string
}

export interface DictEntry {
  dictType: string
  dictLabel: string
  dictValue: string
  dictName: string
}

/** A page view, reported with the time the page took to appear. */
export interface UserActiveLog {
  /** The page's code. */
  logType: string
  logTypeName?: string
  logValue: string
  deviceType: string
  deviceBrand: string
  /** Version of the operating system. */
  appVersion: string
  registerChannel: 'LHT_POPULARIZE' | 'LHT'
  /** The run of the app. */
  batchKey: string
  /** The visit of the page; missing on a tapped message. */
  userActiveLogKey?: string
  /** Milliseconds. */
  pageRenderingTime?: number
}
