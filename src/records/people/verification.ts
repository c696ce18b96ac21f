/** The answer to a code that was sent by SMS. */
export interface VerificationResult {
  /** Some servers say here whether the code was right: 0 when it was. */
  code?: string | number
  /** Some servers want it back when the password is reset: it stands for the user's phone, once. */
  proofToken?: string
}
