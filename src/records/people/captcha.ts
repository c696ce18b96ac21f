/** What the human verification gives; the requests it guards carry it. */
export interface CaptchaResult {
  code: string
  randomStr: string
}
