/** Where an order stands. */
export type ProcessStatCode = 'UNREVIEWED' | 'WAIT_APPROVE' | 'WAIT_PAY' | 'WAIT_SEND' | 'SENDING' | 'SEND' | 'FINISH' | 'CANCEL' | 'CLOSED'

export type PaymentWayCode = 'CASH' | 'CORPORATE_PAYMENT' | 'PAY_DELIVERY' | 'CREDIT'

/** How much of an order has been invoiced and sent. */
export type ChildState = 'WAIT_DISTRIBUTION' | 'PART_DISTRIBUTION' | 'FINISH_DISTRIBUTION' | 'PART_SEND' | 'FINISH_SEND'

/** How much of it the customer has received. */
export type SignState = 'PART_SIGN' | 'FINISH_SIGN'

/** Who placed an order: the customer himself, his purchaser, a salesman or the office. */
export type OrderUserType = 'MASTER_ACCOUNT' | 'BUYERS' | 'MANUFACTURER_SALESMAN' | 'SALESMAN' | 'BACK_ACCOUNT'

/** "0": not urgent. */
export type OrderUrgent = '0' | '1' | '2' | '3' | '4' | '5'
