import type { Env } from './caller'
import { Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { envelope, Refusal } from './answer'
import { recogniseCaller } from './caller'
import { articles } from './routes/articles'
import { captcha } from './routes/captcha'
import { cart } from './routes/cart'
import { coupons } from './routes/coupons'
import { customers } from './routes/customers'
import { device } from './routes/device'
import { dictionary } from './routes/dictionary'
import { goods } from './routes/goods'
import { guides } from './routes/guides'
import { indicators } from './routes/indicators'
import { information } from './routes/information'
import { login } from './routes/login'
import { office } from './routes/office'
import { operator } from './routes/operator'
import { orders } from './routes/orders'
import { pictures } from './routes/pictures'
import { scan } from './routes/scan'
import { searches } from './routes/searches'
import { sharing } from './routes/sharing'
import { team } from './routes/team'
import { tools } from './routes/tools'
import { user } from './routes/user'
import { workbench } from './routes/workbench'
import { Worlds } from './world/worlds'

const families = [articles, cart, coupons, customers, device, dictionary, goods, information, login, orders, scan, searches, sharing, team, tools, user, workbench]

export function createApp(worlds = new Worlds()) {
  const app = new Hono<Env>()

  app.use(async (c, next) => {
    c.set('world', worlds.get(getCookie(c, 'world')))
    await next()
  })
  app.use('/businessServiceKvrn/*', recogniseCaller)
  for (const endpoints of families) app.route('/businessServiceKvrn', endpoints)
  app.route('/captcha', captcha)
  app.route('/guides', guides)
  app.route('/indicators', indicators)
  app.route('/operator', operator)
  app.route('/operator', office)
  app.route('/pictures', pictures)
  app.post('/operator/reset', (c) => {
    worlds.end(getCookie(c, 'world'))
    return c.json(envelope('0', '已恢复初始数据'))
  })

  app.notFound(c => c.json(envelope('404', `没有这个接口：${c.req.path}`), 404))
  app.onError((error, c) => {
    if (error instanceof Refusal) return c.json(envelope(error.code, error.message))
    console.error(error)
    return c.json(envelope('500', 'GENERAL'))
  })
  return app
}
