import type { ControlSalesDetails } from '@/records/sales/marketing-control'
import { ask } from '@/core/client'

/** Whether any customer, not only the served one, may buy a product. */
export const findControlSalesDetails = (question: { buyersId: string, productId: string }) =>
  ask.get<ControlSalesDetails>('lht/product/findControlSalesDetails', question, { needsData: true })
