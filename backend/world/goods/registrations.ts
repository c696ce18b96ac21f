/*
 * Keeps the notes of goods that customers wanted while they were out of stock, and turns those of
 * one salesman into records for display. An entry holds only ids, a number and a time; names and
 * product details are looked up at each call, so they show the present state.
 */
import type { OutStockRegistrationVo } from '../../../src/records/goods/missing-goods.ts'
import type { World } from '../world.ts'
import { goodsPicture, isSpecialDrug } from './goods.ts'
import { subject } from '../subject.ts'
import { timeText } from '../time.ts'

/** What a customer wanted while it was out of stock, and who noted it. */
export interface Registration {
  buyersId: string
  productId: string
  enquiryNumber: number
  salesmanId: string
  created: number
}

/** Newest first. */
export const registrations = subject<Registration[]>()

/**
 * Filtering keeps the order of the list, so the newest stay first.
 */
export const registrationRecords = (world: World, salesmanId: string): OutStockRegistrationVo[] =>
  world.of(registrations).filter(entry => entry.salesmanId === salesmanId).map(({ buyersId, productId, enquiryNumber, created }) => {
    // The product and the customer must still be in the world, or reading their fields throws.
    const product = world.goods.get(productId)!
    return {
      buyersName: world.customers.get(buyersId)!.buyersNm,
      enquiryNumber,
      productGeneralName: product.drugNm,
      productCode: product.productCode,
      spec: product.spec,
      unit: product.unit,
      manufacturer: product.manufacturer,
      otcType: product.otcType,
      isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
      picUrl: goodsPicture(product),
      registrationTime: timeText(created),
    }
  })
