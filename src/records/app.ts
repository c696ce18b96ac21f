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
