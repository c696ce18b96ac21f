/** A phone number that only its owner recognises. One too short to hide anything stays as it is. */
export const maskedPhone = (number?: string | null): string => (number ?? '').replace(/(\d{3})\d+(\d{4})/, '$1****$2')
