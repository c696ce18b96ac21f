import { ask } from '@/core/client'

/** An agreement as markup; needs no session. */
export const getAgreement = (categoryCode: string) =>
  ask.get<{ articleCont: string }>('app/infArticle/front/getAgreement', { categoryCode })

/** What the office of the cloud-procurement zone tells, as markup; may be missing. */
export const getInfArticleApp = (infArticleId: string) =>
  ask.get<{ articleCont?: string }>('lcWeb/infArticleLc/front/getInfArticleApp', { infArticleId })
