import { $_http } from '@/core/request/client'

/** An agreement as markup; needs no session. */
export const getAgreement = (categoryCode: string) =>
  $_http.get<{ articleCont: string }>('app/infArticle/front/getAgreement', { categoryCode })
