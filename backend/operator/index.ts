// Plain calls for everything that happens without the app: what customers, the warehouse and the offices do.
export { accounts } from './accounts.ts'
export { afterSales } from './after-sales.ts'
export { customers } from './customers.ts'
export { orders } from './orders.ts'
export { outOfStock } from './out-of-stock.ts'
export { scanCodes } from './scan-codes.ts'
export { settings } from './settings.ts'
export { tools } from './tools.ts'
