/** The answer to a code that was sent by SMS. */
export interface VerificationResult {
  /** Some servers say here whether the code was right: 0 when it was. */
  code?: string | number
  /** Stands for the user's phone when his password is reset, once. */
  proofToken?: string
}
