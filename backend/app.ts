/*
 * Assembles the server: middleware first, then the endpoint families, operator calls and web
 * pages, and last the answers for unknown paths and errors. Each request is given a world chosen
 * by its `world` cookie, and everything after reads its state from there. Hono runs handlers in
 * the order of registration, so that order is part of the behaviour.
 */
import type { Env } from './caller.ts'
import { Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { envelope, Refusal } from './answer.ts'
import { recogniseCaller } from './caller.ts'
import * as operatorCalls from './operator/index.ts'
import { approval } from './routes/approval/index.ts'
import * as families from './routes/index.ts'
import { namesItself } from './shell.ts'
import { otherSpelling } from './spelling.ts'
import { captcha } from './web/captcha.ts'
import { district } from './web/district.ts'
import { guides } from './web/guides.ts'
import { indicators } from './web/indicators.ts'
import { invitation } from './web/invitation.ts'
import { papers } from './web/papers.ts'
import { pictures } from './web/pictures.ts'
import { samples } from './web/samples.ts'
import { tiles } from './web/tiles.ts'
import { uploads } from './web/uploads.ts'
import { Worlds } from './worlds.ts'

const web = { captcha, district, guides, indicators, invitation, papers, pictures, samples, tiles, uploads }

/** How the server's addresses begin; all others are the app's own. */
export const beginnings = ['businessServiceKvrn', 'bpm', 'operator', ...Object.keys(web)]

/**
 * The default is evaluated per call, so two apps made without an argument share no worlds.
 */
export function createApp(worlds = new Worlds()) {
  const app = new Hono<Env>()

  // This must stay ahead of `recogniseCaller`, which looks up sessions and accounts in the world
  // set here.
  app.use(async (c, next) => {
    c.set('world', worlds.get(getCookie(c, 'world')))
    await next()
  })
  app.use(namesItself)
  // It writes the time of day of the machine that it runs on.
  app.use(async (c, next) => {
    await next()
    // The platform counts minutes behind UTC, so the sign is turned: at UTC+8 it gives -480 and
    // the header says 480.
    c.header('X-Utc-Offset', String(-new Date().getTimezoneOffset()))
  })
  // What customers owe and where they live is in no browser's cache after a log-out. Pictures of goods say that they may stay.
  app.use(async (c, next) => {
    await next()
    // Runs after the route, so a `cache-control` that the route has set itself is kept.
    if (!c.res.headers.has('cache-control')) c.header('cache-control', 'no-store')
  })
  app.use('/businessServiceKvrn/*', otherSpelling, recogniseCaller)
  for (const endpoints of Object.values(families)) app.route('/businessServiceKvrn', endpoints)
  app.route('/bpm/mobile/api', approval)
  for (const calls of Object.values(operatorCalls)) app.route('/operator', calls)
  for (const [name, pages] of Object.entries(web)) app.route(name, pages)
  app.post('/operator/reset', (c) => {
    worlds.end(getCookie(c, 'world'))
    return c.json(envelope('0', '已恢复初始数据'))
  })

  app.notFound(c => c.json(envelope('404', `没有这个接口：${c.req.path}`), 404))
  app.onError((error, c) => {
    // A refusal travels with HTTP status 200 and its code in the envelope; only an unknown path
    // gets a real 404.
    if (error instanceof Refusal) return c.json(envelope(error.code, error.message))
    console.error(error)
    return c.json(envelope('500', 'GENERAL'))
  })
  return app
}
