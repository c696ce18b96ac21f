/*
 * Draws a ranking of salesmen by the amount they sold, for one organisation and one period, as a
 * finished page without scripts. The query names both, and the links at the top ask for the same
 * page with another period. Sold lines of the organisation's orders are grouped by salesman,
 * summed up and sorted, and the list is written from the result.
 */
import { html } from 'hono/html'
import { family } from '../caller.ts'
import { organisations } from '../world/people/organisations.ts'
import { amountOf, buyersIn, groupBy, ordersIn } from '../world/sales/sales-figures.ts'
import { soldLines } from '../world/sales/sold-lines.ts'
import { midnight } from '../world/time.ts'

/** The web page behind the tool "销售排行", drawn by the server. */
export const indicators = family()

/**
 * `html` escapes this text like any other value, and browsers do not undo that inside `<style>`.
 * Quotes, `&`, `<` or `>` in here would therefore break the rules that hold them.
 */
const style = `
  body { margin: 0; font: 15px/1.5 system-ui, sans-serif; color: #333; background: #f5f5f7 }
  header { padding: 24px 16px 44px; color: #fff; background: #7554fa }
  h1 { margin: 0; font-size: 20px } header p { margin: 4px 0 0; opacity: .8 }
  nav a { display: inline-block; margin: 12px 8px 0 0; padding: 3px 14px; border-radius: 14px; color: #fff; text-decoration: none; background: #ffffff33 }
  nav a[aria-current] { color: #7554fa; background: #fff }
  ol { margin: -24px 12px 24px; padding: 4px 16px; list-style: none; border-radius: 12px; background: #fff }
  li { padding: 12px 0; border-bottom: 1px solid #f0f0f3 } li:last-child { border: 0 }
  .row { display: flex; gap: 12px } .row b { width: 20px; color: #7554fa } .row span:last-child { margin-left: auto; font-weight: 600 }
  small { display: block; margin-left: 32px; color: #8b909c } meter { display: block; width: calc(100% - 32px); height: 10px; margin-left: 32px }
  meter::-webkit-meter-optimum-value { background: #7554fa }`

/**
 * Code, label and how many days to go back from today's midnight: 29 gives 30 days, today
 * included.
 */
const periods = [['today', '今日', 0], ['month', '近30天', 29], ['year', '近一年', 364]] as const

indicators.get('/', (c) => {
  const world = c.get('world')
  // A missing or unknown organisation falls back to the first one, and an unknown period to the 30
  // days.
  const organisation = organisations.find(({ orgId }) => orgId === c.req.query('orgId')) ?? organisations[0]!
  const period = periods.find(([code]) => code === c.req.query('period')) ?? periods[1]
  const orders = [...world.orders.values()].filter(order => order.orgId === organisation.orgId)
  const bySalesman = groupBy(soldLines(world, orders, { from: midnight(period[2]), until: Infinity }), line => line.order.salesmanId)
  const ranking = world.salesmen.map(({ salesmanId, salesmanName }) => {
    // Salesmen without sales have no group; they come out with 0 orders and are filtered out
    // below.
    const own = bySalesman.get(salesmanId) ?? []
    // Amounts are summed in hundredths: 123450 becomes 1234.5 and is shown as 1,234.50.
    return { name: salesmanName, orders: ordersIn(own), customers: buyersIn(own), amount: amountOf(own) / 100 }
  }).filter(entry => entry.orders).sort((one, other) => other.amount - one.amount)

  // The best amount comes first and is the `max` of each meter, so the first bar is full and the
  // others are shares of it.
  return c.html(html`<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>销售排行</title>
<style>${style}</style>
<header>
  <h1>销售排行</h1><p>${organisation.merchantNm}</p>
  <nav>${periods.map(([code, label]) => html`<a href="?orgId=${organisation.orgId}&period=${code}" ${code === period[0] ? html`aria-current="page"` : ''}>${label}</a>`)}</nav>
</header>
<ol>${ranking.length
  ? ranking.map((entry, index) => html`<li><div class="row"><b>${index + 1}</b><span>${entry.name}</span><span>￥${entry.amount.toLocaleString('zh-CN', { minimumFractionDigits: 2 })}</span></div>
  <meter max="${ranking[0]!.amount}" value="${entry.amount}"></meter><small>${entry.orders} 单 · ${entry.customers} 位客户</small></li>`)
  : html`<li>暂无数据</li>`}</ol>
</html>`)
})
