/*
 * Builds two HTML texts for a product from its own fields and fixed Chinese wording. Both look up
 * the product's category in the same table of uses, but differ where it has no entry: the
 * instructions fall back to a general sentence, the description leaves the paragraph empty.
 * Nothing is stored; each call puts the text together anew.
 */
import type { Product } from './goods.ts'
import { goodsPicture } from './goods.ts'

/** What goods of a category are for. */
const uses: Record<string, string> = {
  抗感染: '用于敏感菌或病毒引起的呼吸道、泌尿道及皮肤软组织感染。',
  心脑血管: '用于高血压、冠心病、高脂血症等心脑血管疾病的长期治疗。',
  内分泌: '用于糖尿病或甲状腺疾病患者控制相关指标。',
  消化系统: '用于胃酸过多、胃痛、腹泻、消化不良等症状。',
  解热镇痛: '用于普通感冒或流行性感冒引起的发热，也用于缓解轻至中度疼痛。',
  感冒止咳: '用于感冒引起的头痛、发热、鼻塞、咽痛、咳嗽、痰多。',
  呼吸系统: '用于哮喘及其他气道疾病的预防和长期控制。',
  抗过敏: '用于过敏性鼻炎、荨麻疹及其他过敏性皮肤病。',
  中成药: '依中医辨证使用，用于相应证候所见诸症。',
  外用药: '外用，用于局部疼痛、皮肤感染或瘙痒。',
  五官科: '用于眼部干涩不适或鼻塞等症状。',
  营养补充: '用于预防和治疗相应营养素缺乏。',
  神经系统: '用于周围神经病变、眩晕等症状。',
  特殊药品: '用于失眠、焦虑的短期治疗。凭专用处方使用。',
  中药饮片: '炮制后供中医临床配方或煎服使用。',
  医疗器械: '供医疗机构及家庭按产品技术要求使用。',
}

/**
 * Each text after the title becomes a paragraph of its own, so a section with one optional text
 * can simply be given fewer arguments.
 */
const section = (title: string, ...texts: string[]) => `<p><strong>【${title}】</strong></p>${texts.map(text => `<p>${text}</p>`).join('')}`

/** The instructions as HTML. */
export function instructions(product: Product): string {
  const { drugNm, productNm, spec, unit, category, dosageForm, manufacturer, approvalNumber, otcType } = product
  // Only the exact code 'RX' gets the wording that demands a doctor's guidance; every other value
  // gets the one that also allows a pharmacist's.
  const caution = otcType === 'RX' ? '请仔细阅读说明书并在医师指导下使用。' : '请仔细阅读说明书，按说明使用或在药师指导下购买和使用。'
  // The spread in the name section adds the trade name only if there is one, which avoids a label
  // with nothing after it. An empty approval number shows as 无.
  return `<p style="text-align:center"><strong>${drugNm}说明书</strong></p><p>${caution}</p>`
    + section('名称', `通用名称：${drugNm}`, ...productNm ? [`商品名称：${productNm}`] : [])
    + section('性状', `本品为${dosageForm}。`)
    + section('适用范围', uses[category] ?? '按包装标示使用。')
    + section('规格', `${spec}/${unit}`)
    + section('用法用量', '<table border="1"><tr><th>人群</th><th>用量</th><th>次数</th></tr><tr><td>成人</td><td>按标示量</td><td>一日2～3次</td></tr><tr><td>儿童</td><td>请咨询医师或药师</td><td>—</td></tr></table>')
    + section('不良反应', '偶见胃肠道不适、皮疹或头晕，停用后多可自行消失。', '如出现严重不良反应，请立即停用并就医。')
    + section('禁忌', '对本品任一成份过敏者禁用。')
    + section('注意事项', '1. 孕妇、哺乳期妇女及肝肾功能不全者应在医师指导下使用。', '2. 与其他药品同时使用前，请咨询医师或药师。', '3. 请将本品放在儿童不能接触的地方。')
    + section('贮藏', '密封，置阴凉干燥处（不超过20℃）。')
    + section('批准文号', approvalNumber || '无')
    + section('生产企业', manufacturer)
}

/** The description as HTML, with pictures. */
export const description = (product: Product) =>
  `<p><strong>${product.drugNm}　${product.spec}</strong></p><p>${uses[product.category] ?? ''}</p>`
  + `<p><img src="${goodsPicture(product)}" alt="${product.drugNm}"></p>`
  + `<p>${product.manufacturer}出品，每件${product.packTotal}${product.unit}，中包装${product.midPackTotal}${product.unit}。随货提供同批次检验报告。</p>`
