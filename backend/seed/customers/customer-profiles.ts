/*
 * Starts the world with seven customer labels and with profiles for about four customers in five.
 * The profiles read the labels back from the world and refer to them by id, l101 to l107, so a
 * profile cannot name a label that does not exist.
 */
import { Random } from '../random.ts'
import { customerLabels, customerProfiles } from '../../world/customers/customer-profiles.ts'
import { starts } from '../../world/subject.ts'

const labelNames = ['重点客户', '回款及时', '价格敏感', '慢病为主', '新开门店', '喜欢活动', '配送较远']

starts(customerLabels, () => labelNames.map((labelNm, index) => ({ labelId: `l${101 + index}`, labelNm })))

const surroundings = ['大型小区', '有学校', '药店多', '诊所多', '人流量高', '医院周边']

/** What salesmen have noted about most of their customers. */
starts(customerProfiles, (world) => {
  // The filter draws for all customers before the first profile is made. One customer more or less
  // therefore changes the profiles of all the others, even with the same seed.
  const random = new Random(71)
  const labelIds = world.of(customerLabels).map(label => label.labelId)
  // A customer without a profile has no entry in the map. Those with one may still have no labels
  // and an empty buyersVibe, as both draws can give zero.
  return new Map([...world.customers.values()].filter(() => random.chance(0.8)).map(({ buyersId }) => [buyersId, {
    labelIds: random.some(labelIds, random.between(0, 3)),
    buyersVibe: random.some(surroundings, random.between(0, 3)).join(','),
    operateNum: String(random.between(6, 40) * 100),
    monthlyTurnover: String(random.between(3, 60) * 10_000),
    personnelNum: String(random.between(2, 12)),
    area: String(random.between(40, 260)),
    refrigerate: random.pick(['', '冷藏柜一台', '冷藏柜两台', '阴凉库']),
  }]))
})
