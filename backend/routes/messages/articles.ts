/*
 * Serves fixed texts as HTML: the agreements, found by category code, and the articles of the
 * zone, found by id. Nothing is read from the world, and the caller is not looked at. An unknown
 * code is refused rather than answered with an empty text.
 */
import { ok, refuse } from '../../answer.ts'
import { family } from '../../caller.ts'

export const articles = family()

/**
 * Builds a centred title and numbered paragraphs; the index starts at 0, so the first text gets
 * number 1. The texts go into the HTML as they are, so a < in them would be read as markup.
 */
const paragraphs = (title: string, texts: string[]) =>
  `<h3 style="text-align:center">${title}</h3>${texts.map((text, index) => `<p><strong>${index + 1}.</strong> ${text}</p>`).join('')}`

/**
 * The keys are strings because of their leading zeros; as a number, 000008 would become 8 and no
 * longer match the query.
 */
const agreements: Record<string, string> = {
  '000008': paragraphs('澜禾通服务协议', [
    '本协议由您与澜禾通平台的运营方共同订立。您勾选同意并登录后，协议即对双方生效。',
    '澜禾通供医药批发企业的业务员、厂家业务员及推广员使用。账号仅限本人使用，不得转借、出租或转让。',
    '您代客户下单前，应确认已取得客户的采购委托，并核对客户资质在有效期内。',
    '平台展示的价格、库存及活动以提交订单时的结果为准。特殊药品须按国家规定渠道采购。',
    '您离职或岗位变动后，所属企业有权停用您的账号；停用前产生的订单不受影响。',
    '如需帮助，请联系您所属企业的管理员。',
  ]),
  '000009': paragraphs('澜禾通隐私政策', [
    '我们仅收集提供服务所必需的信息：账号、姓名、手机号码、设备型号及页面访问记录。',
    '相机与相册权限用于拍摄和上传客户资质；位置权限用于显示附近的客户。拒绝授权不影响其他功能。',
    '您上传的客户资质只供资质审核与开票使用，不会提供给无关的第三方。',
    '您可以在“设置”中更换手机号码、修改密码或注销账号。账号注销后，我们将删除或匿名化处理您的个人信息。',
    '本政策更新时，我们会在登录页面提示您重新阅读。',
  ]),
  '000010': paragraphs('特别声明', [
    '平台所示商品信息来源于生产企业及公开的药品说明书，仅供专业人员参考，不能代替医师或药师的意见。',
    '处方药须凭处方销售。请指导客户按照国家药品监督管理部门的规定经营与使用。',
  ]),
}

articles.get('/app/infArticle/front/getAgreement', (c) => {
  const categoryCode = c.req.query('categoryCode') ?? ''
  // Object.hasOwn accepts only codes written in the table. A plain lookup of 'constructor' would
  // find the inherited function and send it on as an article.
  return ok({ categoryCode, articleCont: Object.hasOwn(agreements, categoryCode) ? agreements[categoryCode] : refuse('1', '暂无相关内容') })
})

/** What the office of the cloud-procurement zone tells. */
const zoneArticles: Record<string, string> = {
  za1: `<h2>集团内部调货流程</h2><p>蓝仓里的商品由集团内各公司供应，价格为<strong>集团内部价</strong>。</p>
<p><img src="/pictures/zone/${encodeURIComponent('调货流程')}.png" alt="调货流程"></p>
<ol><li>搜索商品，比较各公司的价格和库存。</li><li>没有标价或数量较大时，先向供货公司询价。</li><li>确认收货地址和采购委托书后下单。</li></ol>
<p>发货后可在<strong>采购订单</strong>中查看物流。</p>`,
}

articles.get('/lcWeb/infArticleLc/front/getInfArticleApp', (c) => {
  const id = c.req.query('infArticleId') ?? ''
  // The same own-key test as for the agreements, with its own refusal for an id that is not in the
  // table.
  return ok({ articleCont: Object.hasOwn(zoneArticles, id) ? zoneArticles[id] : refuse('1', '该资讯已下架') })
})
