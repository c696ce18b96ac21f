/** Where an order stands. */
export type ProcessStatCode = 'UNREVIEWED' | 'WAIT_APPROVE' | 'WAIT_PAY' | 'WAIT_SEND' | 'SENDING' | 'SEND' | 'FINISH' | 'CANCEL' | 'CLOSED'

export type PaymentWayCode = 'CASH' | 'CORPORATE_PAYMENT' | 'PAY_DELIVERY' | 'CREDIT'

/** How much of an order has been invoiced and sent. */
export type ChildState = 'WAIT_DISTRIBUTION' | 'PART_DISTRIBUTION' | 'FINISH_DISTRIBUTION' | 'PART_SEND' | 'FINISH_SEND'
