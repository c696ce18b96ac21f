import { ok } from '../../answer.ts'
import { customerOf, family } from '../../caller.ts'
import { licenceLists, qualifications as summary } from '../../world/customers/qualifications.ts'

/** What the customers have filed to be allowed to buy. */
export const qualifications = family()

qualifications.get('/lht/customer/findBuyersQualifications', c => ok(summary(customerOf(c))))

qualifications.get('/buyersRegister/buyersLicenseRelList', c => ok(licenceLists(customerOf(c))))
