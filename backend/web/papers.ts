/*
 * Sends an invoice, delivery note or inspection report as a PDF, or as a PNG with a QR code of its
 * first four lines when the file name ends in png.
 */
import type { PaperKind } from '../world/orders/papers.ts'
import { family } from '../caller.ts'
import { pdf } from '../files/pdf.ts'
import { qrCode } from '../files/qr-code.ts'
import { paperText } from '../world/orders/papers.ts'
import { sealedOnly } from './sealed.ts'

/** Invoices, delivery notes and inspection reports as files. */
export const papers = family()

// Stands before the route, because middleware covers just the routes registered after it.
papers.use(sealedOnly)

papers.get('/:kind{invoices|notes|reports}/:file', (c) => {
  const kind = c.req.param('kind') as PaperKind // the pattern lets no other pass
  const [name = '', extension] = c.req.param('file').split('.')
  const text = paperText(c.get('world'), kind, name)
  if (!text) return c.notFound()
  return extension === 'png'
    ? c.body(qrCode(text.slice(0, 4).join('\n')), 200, { 'content-type': 'image/png' })
    : c.body(pdf(text), 200, { 'content-type': 'application/pdf' })
})
