export interface InvoiceInfoVo {
  invoiceUrl: string
}

/** A delivery note. */
export interface SellLpzReportVo {
  weburl: string
}
