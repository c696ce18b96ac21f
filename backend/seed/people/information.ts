/*
 * Gives the information subject its four first entries, two of which point to products that can be
 * sold. Position decides id, date and views: the second entry becomes n102 with midnight(3) and
 * 103 views, so inserting one shifts those after it.
 */
import { information } from '../../world/people/information.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { sellable } from '../goods/goods.ts'

const paragraphs = (...texts: string[]) => texts.map(text => `<p>${text}</p>`).join('')

starts(information, ({ goods }) => {
  // At least one sellable product has to exist, because offered[0] is read unchecked; the category
  // entry copes with none and stops at 20.
  const offered = sellable([...goods.values()])
  return [
    {
      contentType: 'ARTICLE',
      title: '秋冬感冒用药备货指南',
      subhead: '提前两周备货，旺季不断供',
      content: paragraphs('气温下降后，感冒止咳类商品的日均订货量约为平日的两倍。', '建议提醒客户按近 30 天销量的 1.5 倍备货，并优先选择效期在一年以上的批号。', '特殊品规缺货时，可在“缺货登记”中登记，到货后系统会通知您。'),
    },
    { contentType: 'PRODUCT', title: `${offered[0]!.drugNm}到货`, subhead: '新批号已入库，可直接下单', content: '', productIds: [offered[0]!.productId] },
    {
      contentType: 'PRODUCT',
      title: '慢病用药专区',
      subhead: '降压、降糖、调脂一站配齐',
      content: '',
      productIds: offered.filter(entry => ['心脑血管', '内分泌'].includes(entry.category)).slice(0, 20).map(entry => entry.productId),
    },
    { contentType: 'LINK', title: '本月销售排行', subhead: '看看你排第几', content: '', path: '/indicators' },
  ].map((entry, index) => ({ ...entry, informationId: `n${101 + index}`, created: midnight(index * 2 + 1), views: 120 - index * 17 }))
})
