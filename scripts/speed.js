// Measures the built app on a phone four times slower than this machine, and prints a table. Other work on the machine
// spoils the figures: let it run alone.
import { build } from 'vite'
import { login } from './speed/login.js'
import { startPhone } from './speed/phone.js'
import { swipes } from './speed/swipes.js'
import { memory, taps } from './speed/taps.js'

const outDir = 'node_modules/.speed'
const note = (what, ...figures) => console.log(what.padEnd(8, '　'), ...figures)

await build({ logLevel: 'error', build: { outDir, emptyOutDir: true } })
const phone = await startPhone(outDir)
note('登录页', ...await login(phone))
for await (const line of taps(phone))
  note(...line)
note('内存', ...await memory(phone))
await phone.open('pagesOrder/common/order?isLeader=Y&source=team&leaderAudit=Y')
note('全部订单', ...await swipes(phone))
await phone.open('pages/tab-bar/index')
await phone.page.getByRole('button', { name: '购物车', exact: true }).last().click()
note('购物车', ...await swipes(phone))
await phone.end()
process.exit(0)
