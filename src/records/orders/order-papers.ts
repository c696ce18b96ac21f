/** The address may lack an extension; the answer's type then says what the file is. */
export interface InvoiceInfoVo {
  invoiceUrl: string
}

/** The inspection report of a lot. */
export interface DrugReportVo {
  drugNm: string
  lotNo: string
  filePath: string
}

/** A delivery note. */
export interface SellLpzReportVo {
  weburl: string
}

/** Papers of a sales document: addresses joined by ";". */
export type SalesPaperVo = Partial<SellLpzReportVo>
