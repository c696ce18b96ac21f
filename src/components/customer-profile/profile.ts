/** What the surroundings may hold. */
export const longestVibe = 50
export const vibeTags = ['大型小区', '有学校', '药店多', '诊所多', '人流量高', '医院周边']

/** The description with one more tag; nothing when it would become too long. */
export function withTag(vibe: string, tag: string): string | undefined {
  const longer = vibe ? `${vibe},${tag}` : tag
  return longer.length <= longestVibe ? longer : undefined
}

/** How the shop is run: what can be filled in, and what it is counted in. */
export const operationFields = [
  { key: 'operateNum', label: '经营品规数', unit: '个' },
  { key: 'monthlyTurnover', label: '月均营业额', unit: '元' },
  { key: 'personnelNum', label: '店内人员数', unit: '人' },
  { key: 'area', label: '店内面积', unit: '㎡' },
  { key: 'refrigerate', label: '冷藏条件', unit: '' },
] as const
