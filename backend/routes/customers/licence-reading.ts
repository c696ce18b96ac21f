/*
 * Finds the business behind a licence, either from an uploaded picture or from a credit code in
 * the query. For a picture, licenceIn finds the upload, reads the codes in it and takes the first
 * that scanned recognises; registered then looks for the business with that credit code. The two
 * other routes begin at registered. Each route calls caller before it looks anything up.
 */
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { ok } from '../../answer.ts'
import { caller, family } from '../../caller.ts'
import { codesIn } from '../../files/read-codes.ts'
import { scanned } from '../../web/pictures/scans.ts'
import { businesses, businessLicence, foodLicences, medicalLicence, tradeLicences } from '../../world/customers/businesses.ts'
import { uploadAddress, uploads } from '../../world/people/uploads.ts'

/** Text recognition of licences, and what the registers know of their owners. The paths are open, the answers are not. */
export const licenceReading = family()

/**
 * Gives undefined when no business has the code. Each route turns that into its own empty answer:
 * no data, an empty list or an empty object.
 */
const registered = (c: Context<Env>, creditCode?: string) => businesses(c.get('world')).find(business => business.creditCode === creditCode)

/** Only pictures that were sent here are looked at. */
async function licenceIn(c: Context<Env>, url = '') {
  // The address is compared by its end, so one with a host in front finds the same upload as the
  // bare path. When nothing matches, the empty array leaves file undefined and no codes are read.
  const [, file] = [...c.get('world').of(uploads)].find(([id]) => url.endsWith(uploadAddress(id))) ?? []
  // A picture that cannot be read counts as one without codes, so the request gets the empty
  // answer instead of failing.
  const codes = file ? await codesIn(new Uint8Array(await file.arrayBuffer())).catch(() => []) : []
  return codes.map(scanned).find(licence => licence)
}

licenceReading.get('/pc/front/buyersRegister/ocrImageRecognize', async (c) => {
  caller(c)
  const { url, sign } = c.req.query()
  const licence = await licenceIn(c, url)
  const business = registered(c, licence?.creditCode)
  // Sign 1 wants a picture of kind 24, and any other sign one of kind 19. A picture of kind 24
  // sent with sign 2 is therefore answered without data, even though its business is known.
  if (!business || licence?.kind !== (sign === '1' ? '24' : '19')) return ok()
  // The shapes differ: sign 1 gives a single record, the other a list with one entry.
  return ok(sign === '1' ? businessLicence(business) : [medicalLicence(business)])
})

licenceReading.get('/pc/front/buyersRegister/ocrBusinessLicense', (c) => {
  caller(c)
  const business = registered(c, c.req.query('creditcode'))
  return ok(business ? foodLicences(business) : [])
})

licenceReading.get('/pc/front/buyersRegister/ocrMedicineDetail', (c) => {
  caller(c)
  const business = registered(c, c.req.query('creditcode'))
  return ok(business ? tradeLicences(business) : {})
})
