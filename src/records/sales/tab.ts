/** One tab of a role's tab list. */
export interface TabBarItem {
  pagePath: string
  iconPath: string
  selectedIconPath: string
  text: string
  /** Names the tab; "LC", "cart" and "analysis" are special ones. */
  pageRef: string
  visible: boolean
}
