/*
 * Supplies what a salesman passes on: poster addresses with his own details, and codes that lead
 * to a page.
 */
import type { PosterData } from '../../../src/records/promoters/poster.ts'
import { ok } from '../../answer.ts'
import { caller, family } from '../../caller.ts'
import { codePicture } from '../../web/pictures/codes.ts'
import { posters } from '../../web/pictures/posters.ts'
import { organisationOf } from '../../world/people/organisations.ts'

export const sharing = family()

sharing.post('/app/userShare/getShareData', (c) => {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  // join puts commas between the addresses: /pictures/posters/1.png,/pictures/posters/2.png and so
  // on.
  return ok({
    shareImageUrl: posters.map((_, index) => `/pictures/posters/${index + 1}.png`).join(),
    orgId,
    orgNm: organisationOf(orgId).orgNm,
    salesmanId,
  } satisfies PosterData)
})

sharing.post('/shareLog/front/saveShareLog', () => ok())

/** A code that leads to a page of the company's mini program. */
sharing.post('/app/userShare/front/getShareData', async (c) => {
  // Both values are read from the address, although the request is a post.
  const { page = '', scene = '' } = c.req.query()
  return ok({ miniProgramCode: (await codePicture(`${new URL(c.req.url).origin}/${page}?${scene}`)).toString('base64') })
})
