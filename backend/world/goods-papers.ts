/*
 * Names the papers of a product and derives their file addresses and licence records from those
 * names. A file is numbered by its paper's place in paperNames, so reordering that list points
 * existing addresses at other files.
 */
import type { ProductLicense } from '../../src/records/goods-detail.ts'
import type { Goods } from './goods.ts'
import { dateText, midnight } from './time.ts'

export const isDevice = (goods: Goods) => goods.category === '医疗器械'

/**
 * They stand last in paperNames, so leaving them out of the licences keeps certificate and file
 * numbers in step: a device's inspection report ends in 3 in both.
 */
const scans = ['外包装扫描件', '说明书扫描件']

/** The papers that go with a product, then the scans of a device's package. */
export function paperNames(goods: Goods): string[] {
  if (isDevice(goods)) return ['医疗器械注册证', '医疗器械生产许可证', '检验报告', ...scans]
  return [...goods.approvalNumber ? ['药品注册批件', '药品生产许可证'] : [], '检验报告']
}

/** Inspection reports and instructions come as PDF files. */
const addressOf = (goods: Goods, name: string) =>
  `/pictures/goods-papers/${goods.productId}-${paperNames(goods).indexOf(name) + 1}.${/报告|说明书/.test(name) ? 'pdf' : 'png'}`

/**
 * For a device these are places 4 and 5, the package as png and the instructions as pdf.
 */
export const scannedPackages = (goods: Goods) => isDevice(goods) ? scans.map(name => addressOf(goods, name)) : []

export const goodsLicences = (goods: Goods): ProductLicense[] => paperNames(goods).filter(name => !scans.includes(name)).map((licenseNm, index) => ({
  licenseNm,
  url: addressOf(goods, licenseNm),
  certNum: `MX${goods.productCode.slice(2)}${index + 1}`,
  certName: licenseNm,
  licenseEndDate: licenseNm === '检验报告' ? '' : dateText(midnight(-700 - index * 90)),
  pushDate: dateText(midnight(1100 - index * 90)),
  uploadDate: dateText(midnight(400 - index * 30)),
}))
