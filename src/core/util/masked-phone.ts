/** A phone number with its middle digits hidden. One that is too short for that stays as it is. */
export const maskedPhone = (number?: string | null): string => (number ?? '').replace(/(\d{3})\d+(\d{4})/, '$1****$2')
