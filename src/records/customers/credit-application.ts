/** The two approval processes for credit. */
export type CreditProcessName = 'CDPApproveCreditProcess' | 'INCAPFApproveCreditProcess'

/** Figures of a customer by the names of the form's fields. */
export type CreditRecord = Record<string, string | number | null | undefined>

export interface GrabDataResponse<Row = CreditRecord> {
  RESPONSE: {
    HEAD?: { COMMENTS?: string, RESULT?: string, ERRORINFO?: string }
    LIST?: Row[]
    INFO?: CreditRecord
    REASON?: { Reason?: string }
  }
}

/** A customer or a credit account as the ERP names them. */
export interface ErpClient {
  CLIENTCODE: string
  CLIENTNAME: string
}

/** A customer as the credit centre names him. */
export interface CreditCustomer {
  CUSTOMERCODE: string
  CUSTOMERNAME: string
}

export interface SecondaryAccount {
  CREDITACCOUNTCODE: string
  CREDITACCOUNTNAME: string
}

/** Whether an application for the same account is in approval. */
export interface InApproval {
  isExisted?: boolean
  msg?: string
}

export interface CreditValidation {
  applyMoney: string | number
  applyldDays: string | number
  customerCreditType: string
  earliestDebtDays: string | number
  initialCreditDays: string | number
  internalCustomer: string | number
  orgId: string
  sfdxsy: string
  yfje: string | number
  ysje: string | number
}
