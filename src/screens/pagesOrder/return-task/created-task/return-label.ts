/**
 * What the QR code of a return label says after "?s=": the organisation in three digits, 32 characters of the label's
 * own, and the return code.
 */
export function readLabel(text: string, merchantCode?: string | number): { returnCode: string } | { refusal: string } {
  const [, payload = ''] = text.split('?s=')
  if (!payload)
    return { refusal: '二维码错误' }
  if (!merchantCode || payload.slice(0, 3) !== `00${merchantCode}`.slice(-3))
    return { refusal: '不是当前机构的退货码' }
  const returnCode = payload.slice(35)
  return returnCode ? { returnCode } : { refusal: '二维码错误' }
}
