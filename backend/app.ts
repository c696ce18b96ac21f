import type { Env } from './caller.ts'
import { Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { envelope, Refusal } from './answer.ts'
import { recogniseCaller } from './caller.ts'
import { articles } from './routes/articles.ts'
import { captcha } from './routes/captcha.ts'
import { cart } from './routes/cart.ts'
import { coupons } from './routes/coupons.ts'
import { customers } from './routes/customers.ts'
import { device } from './routes/device.ts'
import { dictionary } from './routes/dictionary.ts'
import { goods } from './routes/goods.ts'
import { guides } from './routes/guides.ts'
import { indicators } from './routes/indicators.ts'
import { information } from './routes/information.ts'
import { login } from './routes/login.ts'
import { office } from './routes/office.ts'
import { operator } from './routes/operator.ts'
import { orders } from './routes/orders.ts'
import { pictures } from './routes/pictures.ts'
import { scan } from './routes/scan.ts'
import { searches } from './routes/searches.ts'
import { sharing } from './routes/sharing.ts'
import { team } from './routes/team.ts'
import { tools } from './routes/tools.ts'
import { user } from './routes/user.ts'
import { workbench } from './routes/workbench.ts'
import { Worlds } from './world/worlds.ts'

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
