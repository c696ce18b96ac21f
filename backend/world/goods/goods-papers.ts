/*
 * Decides which papers a product has and where their files lie. The list from paperNames also
 * numbers the files, so licences and package scans must both get their addresses through it.
 */
import type { ProductLicense } from '../../../src/records/goods/goods-detail.ts'
import type { Product } from './goods.ts'
import { dateText, midnight } from '../time.ts'

export const isDevice = (product: Product) => product.category === '医疗器械'

const scans = ['外包装扫描件', '说明书扫描件']

/** The papers that go with a product, then the scans of a device's package. */
export function paperNames(product: Product): string[] {
  // Order is part of the address: for a device the last scan is paper 5, and its name holds 说明书,
  // so its file ends in -5.pdf.
  if (isDevice(product)) return ['医疗器械注册证', '医疗器械生产许可证', '检验报告', ...scans]
  // Without an approval number the inspection report is the only paper and becomes number 1
  // instead of 3.
  return [...product.approvalNumber ? ['药品注册批件', '药品生产许可证'] : [], '检验报告']
}

/** Inspection reports and instructions come as PDF files. */
const addressOf = (product: Product, name: string) =>
  `/pictures/goods-papers/${product.productId}-${paperNames(product).indexOf(name) + 1}.${/报告|说明书/.test(name) ? 'pdf' : 'png'}`

export const scannedPackages = (product: Product) => isDevice(product) ? scans.map(name => addressOf(product, name)) : []

/**
 * The scans stand last in paperNames, so dropping them leaves the other places unchanged and
 * certNum ends in the same number as the file.
 */
export const goodsLicences = (product: Product): ProductLicense[] => paperNames(product)
  .filter(name => !scans.includes(name))
  .map((licenseNm, index) => ({
    licenseNm,
    url: addressOf(product, licenseNm),
    certNum: `MX${product.productCode.slice(2)}${index + 1}`,
    certName: licenseNm,
    licenseEndDate: licenseNm === '检验报告' ? '' : dateText(midnight(-700 - index * 90)),
    pushDate: dateText(midnight(1100 - index * 90)),
    uploadDate: dateText(midnight(400 - index * 30)),
  }))
