/*
 * Answers the request for poster-sharing data. The picture paths follow the order of `posters` and
 * count from 1, and `join()` makes them one comma-separated string; the company comes from the
 * session, the salesman from the account.
 */
import type { PosterData } from '../../src/records/poster'
import { ok } from '../answer'
import { caller, family } from '../caller'
import { posters } from '../poster'
import { organisationOf } from '../world/organisations'

export const sharing = family()

sharing.post('/app/userShare/getShareData', (c) => {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  return ok({
    shareImageUrl: posters.map((_, index) => `/pictures/posters/${index + 1}.png`).join(),
    orgId,
    orgNm: organisationOf(orgId).orgNm,
    salesmanId,
  } satisfies PosterData)
})
