/** The channel through which a merchant takes online payments. */
export type OnlinePayWay = 'SKT_PAY' | 'CICC_PAY'

export interface EnabledPaymentWay {
  onlinePayWayEnum: OnlinePayWay
}

/** The text of the payment code stands in the field of its channel and is empty when there is no code. */
export interface OnlinePayVo {
  payWayType: OnlinePayWay
  data: {
    qrCode?: string
    qrcodeURL?: string
    /** "yyyyMMddHHmmss". */
    payExpireTime: string
  }
}
