/*
 * Lists the information entries of the world, shows one in full and counts its views. Looking at
 * an article and counting the view are separate requests, so fetching the text leaves the number
 * unchanged.
 */
import type { Context } from 'hono'
import type { WebAddress } from '../../../src/pages.ts'
import type { InformationArticle, InformationVo } from '../../../src/records/messages/information.ts'
import type { Env } from '../../caller.ts'
import { ok, refuse } from '../../answer.ts'
import { caller, family } from '../../caller.ts'
import { information as entries } from '../../world/people/information.ts'
import { timeText } from '../../world/time.ts'

export const information = family()

// A product is named only when the entry has exactly one; with none or several, productId is an
// empty string. An entry with a path gets a full address, built from that of the request and
// carrying the caller's orgId.
information.get('/lht/Information/findInformationList', c =>
  ok(c.get('world').of(entries).map(({ informationId, contentType, productIds = [], path }): InformationVo => ({
    informationId,
    contentType,
    rotatePicturesUrl: `/pictures/information/${informationId}.png`,
    externalUrlAddress: path ? new URL(`${path}?orgId=${caller(c).session.orgId}`, c.req.url).href as WebAddress : undefined,
    productId: productIds.length === 1 ? productIds[0] : '',
  }))))

/**
 * A missing id matches no entry and ends in the same refusal as an unknown one.
 */
const asked = (c: Context<Env>) =>
  c.get('world').of(entries).find(entry => entry.informationId === c.req.query('informationId')) ?? refuse('1', '该资讯已下线')

information.get('/lht/Information/addViews', (c) => {
  // Raises the number on the stored entry itself, so the next reader sees it.
  asked(c).views++
  return ok()
})

information.get('/lht/Information/getInformationById', (c) => {
  const { informationId, title, subhead, views, created, content } = asked(c)
  return ok({ informationId, title, subhead, views, createTime: timeText(created), content } satisfies InformationArticle)
})
