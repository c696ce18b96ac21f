/** Why the phone or the browser could not do what was asked; `errMsg` may be shown to the user. */
export class Failure extends Error {
  constructor(readonly errMsg: string, readonly statusCode?: number) {
    super(errMsg)
  }
}
