/*
 * Checks the form of an inquiry and turns it, together with the goods and the chosen companies,
 * into the record that is sent. Both go through `plainAmount`, so an amount is judged by the same
 * value that is sent.
 */
import type { LcProduct } from '@/records/zone/zone-goods'
import type { InquirePriceSaveVo } from '@/records/zone/zone-inquiry'
import { isMobile } from '@/core/util/checks'
import { plainAmount } from './amount-text'
import { zoneGoodsName } from './goods-texts'

export type InquiryForm = Pick<InquirePriceSaveVo, 'purchaseQuantity' | 'purchasePrice' | 'contactName' | 'contactPhone' | 'remark'>

export type InquiredGoods = Pick<LcProduct, 'productCode' | 'productName' | 'drugName' | 'manufacturer' | 'spec' | 'unit'>

/** What has to be put right before the inquiry can be sent. */
export function inquiryFault({ purchaseQuantity, purchasePrice, contactPhone }: InquiryForm): string | undefined {
  // Empty, "0.00" and "0.004", whose third decimal is cut off, all come out as "0", so one
  // comparison covers them.
  if (plainAmount(purchaseQuantity) === '0')
    return '请填写预计采购数量'
  if (plainAmount(purchasePrice) === '0')
    return '请填写期望采购单价'
  // The phone may be left empty; only one that has been typed must be a mobile number.
  return contactPhone && !isMobile(contactPhone) ? '请填写正确联系电话' : undefined
}

/**
 * The form is spread first, so that the plain amounts further down replace its typed ones: "15.50"
 * is sent as "15.5".
 */
export const inquiryOf = (form: InquiryForm, goods: InquiredGoods, orgIds: string[]): InquirePriceSaveVo => ({
  ...form,
  productName: zoneGoodsName(goods),
  productCode: goods.productCode,
  manufacturer: goods.manufacturer,
  specification: goods.spec,
  unit: goods.unit,
  purchaseQuantity: plainAmount(form.purchaseQuantity),
  purchasePrice: plainAmount(form.purchasePrice),
  orgIds,
})
