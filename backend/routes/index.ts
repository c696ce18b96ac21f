import { articles } from './articles.ts'
import { cart } from './cart.ts'
import { coupons } from './coupons.ts'
import { customers } from './customers.ts'
import { device } from './device.ts'
import { dictionary } from './dictionary.ts'
import { goods } from './goods.ts'
import { information } from './information.ts'
import { login } from './login.ts'
import { orders } from './orders.ts'
import { scan } from './scan.ts'
import { searches } from './searches.ts'
import { sharing } from './sharing.ts'
import { team } from './team.ts'
import { tools } from './tools.ts'
import { user } from './user.ts'
import { workbench } from './workbench.ts'

/** Everything that the app asks the server. */
export const families = [
  articles,
  cart,
  coupons,
  customers,
  device,
  dictionary,
  goods,
  information,
  login,
  orders,
  scan,
  searches,
  sharing,
  team,
  tools,
  user,
  workbench,
]
