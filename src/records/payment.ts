export interface EnabledPaymentWay {
  onlinePayWayEnum: string
}

/** The text of the payment code stands in the field of its channel and is empty when there is no code. */
export interface OnlinePayVo {
  payWayType: 'SKT_PAY' | 'CICC_PAY'
  data: {
    qrCode?: string
    qrcodeURL?: string
    /** "yyyyMMddHHmmss". */
    payExpireTime: string
  }
}
