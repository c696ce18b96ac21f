import type { Business } from '../../world/customers/businesses.ts'
import { renderAsync } from '@resvg/resvg-js'
import { renderSVG } from 'uqr'
import { licencePicture } from './drawings.ts'

const titles = { 24: '营业执照', 19: '医疗机构执业许可证', 10: '采购委托书' }
export type ScanKind = keyof typeof titles
export const isScanKind = (kind: string): kind is `${ScanKind}` => kind in titles

const beginning = 'muxi-licence'

/** A photographed licence. Its code says what the text recognition is to read, however the picture was packed again. */
export async function scan(kind: `${ScanKind}`, { name, creditCode }: Business): Promise<Uint8Array<ArrayBuffer>> {
  const code = renderSVG(`${beginning}:${kind}:${creditCode}`, { ecc: 'M', border: 2 }).replace('<svg ', '<svg x="116" y="405" width="112" height="112" ')
  const picture = licencePicture(titles[kind], name).replace(/<\/svg>$/, `${code}</svg>`)
  return new Uint8Array((await renderAsync(picture, { fitTo: { mode: 'width', value: 1200 } })).asPng())
}

/** Which licence of whom the code of a picture names. */
export function scanned(code: string) {
  const [first, kind = '', creditCode = ''] = code.split(':')
  return first === beginning ? { kind, creditCode } : undefined
}
