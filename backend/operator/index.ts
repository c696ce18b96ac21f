import { accounts } from './accounts.ts'
import { customers } from './customers.ts'
import { orders } from './orders.ts'
import { scanCodes } from './scan-codes.ts'
import { settings } from './settings.ts'
import { tools } from './tools.ts'

/** Plain calls for everything that happens without the app: what customers, the warehouse and the offices do. */
export const operatorCalls = [accounts, customers, orders, scanCodes, settings, tools]
