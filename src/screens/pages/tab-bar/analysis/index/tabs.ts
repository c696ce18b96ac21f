/** What the tabs are called in the activity log, and the right that each needs. */
export const analysisTabs = [
  { value: 'me', label: '个人业绩', right: '', page: 'StatisticsPersonal' },
  { value: 'team', label: '团队数据', right: 'AnalysisTeam', page: 'StatisticsTeam' },
  { value: 'sale', label: '销售数据', right: 'AnalysisOrder', page: 'StatisticsSalesReport' },
] as const

/**
 * The tables of the team page are keyed by these values, all but `overview`; a new one needs its
 * table there.
 */
export const teamViews = [
  { value: 'overview', label: '概况' },
  { value: 'salesman', label: '人员' },
  { value: 'product', label: '品规' },
  { value: 'buyers', label: '客户' },
] as const

export const reportViews = [
  { value: 'YEAR', label: '年度销售' },
  { value: 'GOODS', label: '品种销售' },
  { value: 'AREA', label: '区域销售' },
  { value: 'CHANNEL', label: '渠道销售' },
] as const

/**
 * These types are read off the lists above. Without `as const` there, each would widen to plain
 * string and a mistyped tab would pass.
 */
export type AnalysisTab = typeof analysisTabs[number]['value']
export type TeamView = typeof teamViews[number]['value']
export type ReportView = typeof reportViews[number]['value']
