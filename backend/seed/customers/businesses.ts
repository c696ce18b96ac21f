/*
 * Gives the world two businesses to start with, a clinic marked as medical and a pharmacy that is
 * not.
 */
import { otherBusinesses } from '../../world/customers/businesses.ts'
import { starts } from '../../world/subject.ts'

starts(otherBusinesses, () => [
  { creditCode: '91330106MA2XY0018K', name: '杭州栖云中医诊所', legalPerson: '方砚秋', districtCode: '330106', address: '青禾路21号', isMedical: true },
  { creditCode: '91330203MA2XY0027P', name: '宁波澄心大药房', legalPerson: '罗听澜', districtCode: '330203', address: '梧桐路106号', isMedical: false },
])
